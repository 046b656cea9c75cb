Console.WriteLine("Orvantis");
