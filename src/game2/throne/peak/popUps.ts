/*
 * Builds the pop-up windows of the throne peak: two lists of duels, the reminder about bets and
 * the best three. Both lists use the same panel, which gets a title, an event, a way to load and a
 * way to read the records. What the windows show and change is kept by the services, not by the
 * windows.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { DuelRecord } from '../../../game/common/duelRecord.ts';
import { Reminder } from '../../../game/common/Reminder.ts';
import { showTopThree } from '../../../game/common/topThree.ts';
import type { ThroneGuessInfo } from '../../../schema/types.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { duelRecordOf } from '../bets/duels.ts';
import { seatOf } from './ThronePeakView.ts';

const season = () => getInstance2('ThronePeakService');

/**
 * Adds a title and a way to the details to the general record. Without both players there is
 * nothing to ask for, so look stays undefined; a group without a label gets an empty title.
 */
function shownRecord(record: ThroneGuessInfo): DuelRecord {
  const { userId1, userId2, group } = record;
  const look = userId1 && userId2 ? () => season().details.ask(userId1, userId2) : undefined;
  return { ...duelRecordOf(record), title: T.WZDFS_LAB10[group] ?? '', look };
}

/** The player's bets on the throne peak. */
export function showBetRecords(): void {
  const bets = getInstance2('ThronePeakCaiService');
  const records = {
    title: T.WZDFS_LAB8,
    event: MsgCMD.WZDFS_JINGCAI_MSG,
    load: () => bets.getJingCaiMsg(),
    // A function, so each call reads the list as the service holds it by then.
    records: () => bets.getJingCaiArr().map(shownRecord),
  };
  getInstance('ViewControl').addSmallPanel(makeView('TPCaiRecordPanel', records));
}
/** The player's own duels, without bets. */
export function showOwnDuels(): void {
  const duels = getInstance2('ThronePeakContestService');
  const records = {
    title: T.ZHANBAO,
    event: MsgCMD.WZDFS_BISAI_MSG,
    load: () => duels.getMyFight(),
    // The bet comes after the spread and so replaces the one that duelRecordOf derives from the
    // record.
    records: () => duels.getMyFightArr().map((record) => ({ ...shownRecord(record), bet: undefined })),
  };
  getInstance('ViewControl').addSmallPanel(makeView('TPCaiRecordPanel', records));
}

/** Reminds the player that bets on the throne peak are open. */
export class ThronePeakTipsPanl extends Reminder {
  constructor() {
    super('Game2/ThronePeak/ThronePeakTipsPanl', {
      award: textSetting('thronepeak_show'),
      notToday: {
        // The tick is read from and written to the service, so it outlives this pop-up.
        get: () => season().isGouXuan,
        set: (isOn) => {
          season().isGouXuan = isOn;
        },
      },
      go() {
        getInstance('ViewControl').addPanel('ChallengeControl');
        getInstance('ViewControl').addPanel('ThronePeakCaiService');
      },
    });
  }
}
registerView('ThronePeakTipsPanl', ThronePeakTipsPanl);

/** The best three of the season that has ended. */
export class ThronePeakTipsPanl1 extends smallPanel('Game2/ThronePeak/ThronePeakTipsPanl1') {
  override initData(): void {
    // The service's entries are turned into seats first, the form that showTopThree is given.
    showTopThree(this, season().topThree.map(seatOf));
  }
}
registerView('ThronePeakTipsPanl1', ThronePeakTipsPanl1);
