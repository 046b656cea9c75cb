using Orvantis.Engine;
using Ability = Orvantis.Game.CharacterAbilityPanel;
using Kind = Orvantis.Game.EquipmentCsvData.Type;
using Mode = Orvantis.Game.BattlePanel.Type;
using Quest = Orvantis.Game.QuestCsvData.Mission;
using Summons = Orvantis.Game.SummonPanel.Type;

namespace Orvantis.Game.Tests.Battle;

// Along the main quests, also as somebody who uses less than everything.
sealed partial class FullPlayer
{
    const float Minute = 60;

    int round;

    static QuestItem MainQuest => Panel<QuestPanel>(static panel => panel.type == QuestCsvData.Type.main).questItems[0];

    /// <summary>Does at once what a quest asks for, and of the rest what he is used to.</summary>
    public void Play(Habit habit, double minutes, double keys)
    {
        var end = Clock.Now + Minute * minutes;
        PlayModes(ForModes, habit.Keys * keys);
        for (; Clock.Now < end; game.Host.Run(Minute))
        {
            FollowLine();
            round++;
            if (round % habit.Gear == 0)
            {
                TakeRewards();
                Summon();
                Equip();
            }
            if (round % habit.Growth == 0)
                Grow();
            var hasLost = !WayOn.IsAutoNextOn() || FirstFights.Values.Any(static first => !first.IsWon);
            if (hasLost || round % habit.Gold == 0)
                BuyLevels();
            Ways.CloseAllframes();
            GoOn();
        }
    }

    void FollowLine()
    {
        for (var before = -1; before != Record.mainQuestIdx; TakeMainQuests())
        {
            before = Record.mainQuestIdx;
            DoWhatIsAsked();
        }
        Ways.CloseAllframes();
    }

    void DoWhatIsAsked()
    {
        switch (Mission)
        {
            case Quest.attack or Quest.life or Quest.armor: BuyAskedLevels(); break;
            case Quest.monster: Research(); break;
            case Quest.equipSkill or Quest.upgradeSkill: TrainSkills(); break;
            case Quest.getBuff4: SwitchBuffsOn(); break;
            case Quest.summonEquipment: Draw(Summons.equipmentSub1, Of11); break;
            case Quest.summonDrone: Draw(Summons.drone, Of11); break;
            case Quest.summonAmplifier: Draw(Summons.amplifier, Of11); break;
            case Quest.equipEquipment: WearBest(Kind.equipmentSub1, 0); break;
            case Quest.equipDrone: WearBest(Kind.drone, 0); break;
            case Quest.combineEquipment or Quest.setBonus: CompleteGear(); break;
            case Quest.createComputer or Quest.useCpu: BuildComputers(shareForOld: 1); break;
            case Quest.createNano or Quest.equipNano: BuildNanoMachines(); break;
            case Quest.startLiberation or Quest.liberation: Liberate(); break;
            case Quest.tryQuantumJump or Quest.quantumJump: Jump(); break;
            case Quest.special: BuySpecials(); break;
            case Quest.ability: Roll(Ability.Type.Ability); break;
            case Quest.setMonster: RaiseSets(); break;
            case Quest.attackSatellite: ChallengeSatellite(); break;
            case Quest.clearArcade: Fight(Mode.Arcade); break;
            case Quest.clearVr: Fight(Mode.Vr); break;
            case Quest.clearDungeon: Fight(Mode.Dungeon); break;
            case Quest.clearDefense: Fight(Mode.Defense); break;
            case Quest.enterBoss: Fight(Mode.Boss); break;
        }
    }

    void BuyAskedLevels()
    {
        var panel = Panel<CharacterUpgradePanel>();
        panel.OnActiveUpgradeTab(0);
        var line = panel.characterUpgradeItems.First(static item => item.csvData.uniqueId == Mission.ToString());
        while (line.IsNotice() && !MainQuest._buttonGet_Interactable)
            line.buttonUpgrade.Clicked.Raise();
    }

    void CompleteGear()
    {
        WearGear();
        RaiseSets();
        if (!MainQuest._buttonGet_Interactable)
            Summon();
    }
}

/// <summary>What a player does beside what the main quests ask of him.</summary>
/// <param name="Gold">Minutes until he spends it again, unless he loses.</param>
/// <param name="Gear">Until he takes what waits, summons and wears.</param>
/// <param name="Growth">Until he looks after all else that makes him stronger.</param>
/// <param name="Keys">Share of those that a visit has for him.</param>
/// <param name="Patience">Visits that one main quest may take: many for those who leave their gear in the box.</param>
sealed record Habit(string Name, int Gold, int Gear, int Growth, double Keys, int Patience)
{
    const int Never = int.MaxValue;

    public static readonly Habit[] All =
    [
        new("careful", Gold: 2, Gear: 2, Growth: 2, Keys: 1, Patience: 5),
        new("average", Gold: 3, Gear: 10, Growth: 30, Keys: 0.5, Patience: 5),
        new("gold only", Gold: 1, Gear: Never, Growth: Never, Keys: 0, Patience: 15),
        new("quests only", Gold: Never, Gear: Never, Growth: Never, Keys: 0, Patience: 15),
    ];
}
