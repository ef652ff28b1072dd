/** The beginner's habits in his guild, the secret realm, the daily dungeons and the dispatches. */
import { getInstance } from '../../src/core/registry.ts';
import { FightCMD } from '../../src/game/battle/FightCMD.ts';
import { copyType } from '../../src/game/daily/dungeons/kinds.ts';
import type { Beginner } from './Beginner.ts';
import type { Habits } from './habit.ts';

/** Seconds of income from the secret realm for which he collects it. */
const WORTH_COLLECTING = 600;

/** Fights the next level of a daily dungeon, or sweeps the last one where he would lose. */
async function useTry(he: Beginner, type: number): Promise<void> {
  const dungeons = getInstance('DayCopyService');
  const levels = dungeons.getArr(type);
  // Relies on the levels being listed from the first to the last: with 1 to 3 cleared, this is the
  // fourth.
  const next = levels.find((level) => !dungeons.isCleared(level));
  // He also sweeps when all levels are cleared or the next one isn't open yet.
  if (next && dungeons.getIsOpen(next) && he.dares(FightCMD.DAYCOPY)) {
    await he.fight(FightCMD.DAYCOPY, async () => {
      dungeons.challengeBuZhen(next.id, type);
      await he.game.settle();
      // Only after settling is it known whether the challenge has led straight into a fight. If
      // not, the save button still has to be tapped.
      if (!getInstance('FightControl').getFightService(FightCMD.DAYCOPY).isFighting) await he.taps('x_btnSave');
    });
  } else {
    const last = levels.findLast((level) => dungeons.isCleared(level));
    // With no level cleared there is nothing to sweep, and the try stays unused.
    if (last) await he.does(() => dungeons.mopUp(last.id));
  }
}

export const venturing: Habits = {
  guild: {
    command: 31708,
    async does(he) {
      const hall = getInstance('GuildHallService');
      const list = getInstance('GuildListService');
      if (!getInstance('UserDataModel').association) {
        await he.does(() => list.getMsg());
        // Searched only after the list was requested. At least one guild must have room and no
        // audit, as the result is taken for granted.
        const open = list.associationList.find((guild) => !guild.audit && !list.isFull(guild))!;
        await he.does(() => getInstance('GuildService').applyJoin(open));
      }
      // Comes after the joining, so a new member can build in the same visit.
      if (hall.getGuildRed()) await he.does(() => hall.build());
    },
  },
  'secret realm': {
    feature: 6,
    command: 30501,
    async does(he) {
      const realm = getInstance('SecretService');
      if (realm.onhookTime > WORTH_COLLECTING) await he.does(() => realm.onhoolAward());
      // Does nothing when he is already in the highest realm, so repeated passes don't enter it
      // again.
      if (realm.secretId !== realm.getMaxClass()) await he.does(() => realm.getInto(realm.getMaxClass()));
    },
  },
  'daily dungeons': {
    feature: 7,
    command: 30702,
    async does(he) {
      const dungeons = getInstance('DayCopyService');
      // The number of tries is read once and counted down here, so the loop ends even if a try
      // goes unused. With two free tries, the second looks up the next level afresh and can fight
      // the one after a win.
      for (const { type } of copyType.filter((it) => dungeons.getOneRed(it.type)))
        for (let left = dungeons.getFreeNum(type); left > 0; left--) await useTry(he, type);
    },
  },
  dispatch: {
    feature: 22,
    command: 20904,
    async does(he) {
      const board = getInstance('BountyService');
      if (board.getRed()) await he.does(() => board.onceFinish());
      // Missions with an end time are skipped. The rest share one staffing object, so each is
      // selected, filled and started before the next; one that still misses something is left for
      // a later pass.
      for (const mission of board.getArr().filter(({ endTime }) => !endTime)) {
        board.staffing.selectHeroInit(mission);
        board.staffing.onceShangZhen();
        if (!board.staffing.missing) await he.does(() => board.start(mission));
      }
    },
  },
};
