/*
 * Queues database changes from many callers and runs them one after another on a single background
 * thread. Do wraps the work in a job and returns a task; Run gathers waiting jobs into one
 * transaction, with a savepoint around each, and settles their tasks only after the commit or the
 * rollback. Dispose must come last, since nothing can be queued after it.
 */
using System.Collections.Concurrent;

namespace Orvantis.Server;

/// <summary>Changes the database on one thread: what waits shares one commit, and nobody hears of a change before it is on disk.</summary>
public sealed class Writer : IDisposable
{
    /// <summary>
    /// A full batch commits even if more jobs wait; they start the next one, so the first job is
    /// not held back without end.
    /// </summary>
    const int LargestBatch = 256;

    /// <summary>One change: runs inside the transaction, then hears how it ended.</summary>
    sealed record Job(Action<Connection> Work, Action<Exception?> End);

    readonly BlockingCollection<Job> queue = [];
    readonly Connection connection;
    readonly Thread thread;

    internal Writer(Connection connection)
    {
        this.connection = connection;
        thread = new(Run) { Name = "Database writer", IsBackground = true };
        thread.Start();
    }

    /// <summary>Ends after the commit; an error in the work undoes this work alone.</summary>
    public Task<T> Do<T>(Func<Connection, T> work)
    {
        // Without this option the code that awaits the task could run on the writer thread and
        // hold up every later job.
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        var result = default(T);
        queue.Add(new(connection => result = work(connection), error =>
        {
            if (error is null)
                done.SetResult(result!);
            else
                done.SetException(error);
        }));
        return done.Task;
    }

    public Task Do(Action<Connection> work) => Do(connection =>
    {
        work(connection);
        return true;
    });

    void Run()
    {
        var batch = new List<Job>();
        var errors = new List<Exception?>();
        foreach (var first in queue.GetConsumingEnumerable())
        {
            batch.Clear();
            errors.Clear();
            Exception? failure = null;
            try
            {
                // Joins the batch before the transaction begins, so that it hears of a failed
                // begin too. The errors may then be fewer than the jobs, which does no harm: a
                // failure is taken before errors[i] is looked at.
                batch.Add(first);
                connection.Run($"begin immediate");
                errors.Add(Attempt(first));
                while (batch.Count < LargestBatch && queue.TryTake(out var next))
                {
                    batch.Add(next);
                    errors.Add(Attempt(next));
                }
                connection.Run($"commit");
            }
            catch (Exception error)
            {
                failure = error;
                Undo();
            }
            for (var i = 0; i < batch.Count; i++)
                batch[i].End(failure ?? errors[i]);
        }
    }

    Exception? Attempt(Job job)
    {
        connection.Run($"savepoint job");
        try
        {
            job.Work(connection);
            connection.Run($"release job");
            return null;
        }
        catch (Exception error)
        {
            // Rolling back to a savepoint leaves it open; the release takes it away before the
            // next job makes its own.
            connection.Run($"rollback to job");
            connection.Run($"release job");
            return error;
        }
    }

    void Undo()
    {
        try
        {
            connection.Run($"rollback");
        }
        catch (Microsoft.Data.Sqlite.SqliteException)
        {
            // The failure has already undone it.
        }
    }

    /// <summary>Finishes what waits.</summary>
    public void Dispose()
    {
        queue.CompleteAdding();
        thread.Join();
        connection.Dispose();
        queue.Dispose();
    }
}
