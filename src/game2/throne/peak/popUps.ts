import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { showDuelRecord } from '../../../game/common/duelRecord.ts';
import { showPodium } from '../../../game/common/podium.ts';
import { Reminder } from '../../../game/common/Reminder.ts';
import type { ThroneGuessInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { duelRecordOf } from '../bets/duels.ts';
import { seatOf } from './ThronePeakView.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    TPCaiRecordPanel: typeof TPCaiRecordPanel;
    ThronePeakTipsPanl: typeof ThronePeakTipsPanl;
    ThronePeakTipsPanl1: typeof ThronePeakTipsPanl1;
  }
}

const season = () => getInstance2('ThronePeakService');

class TPCaiRecordItem extends sceneItem('Game2/ThronePeak/TPCaiRecordItem')<ThroneGuessInfo> {
  override dataChange(record: ThroneGuessInfo): void {
    const { userId1, userId2, group } = record;
    showDuelRecord(this.duel, {
      ...duelRecordOf(record),
      title: T.WZDFS_LAB10[group] ?? '',
      look: userId1 && userId2 ? () => season().details.ask(userId1, userId2) : undefined,
    });
  }
}

/** The player's bets on the throne peak, or his own duels. */
export class TPCaiRecordPanel extends smallPanel('Game2/ThronePeak/TPCaiRecordPanel')<'bets' | 'duels'> {
  override addViewHandler(): void {
    const isOfBets = this.data === 'bets';
    this.x_title.text = isOfBets ? T.WZDFS_LAB8 : T.ZHANBAO;
    this.addMessage(isOfBets ? MsgCMD.WZDFS_JINGCAI_MSG : MsgCMD.WZDFS_BISAI_MSG);
    if (isOfBets) getInstance2('ThronePeakCaiService').getJingCaiMsg();
    else getInstance2('ThronePeakContestService').getMyFight();
  }
  override recvMsg(): void {
    const records =
      this.data === 'bets'
        ? getInstance2('ThronePeakCaiService').getJingCaiArr()
        : getInstance2('ThronePeakContestService').getMyFightArr();
    EuiUtil.setListData(this.x_list, TPCaiRecordItem, records);
  }
}
registerView('TPCaiRecordPanel', TPCaiRecordPanel);

/** Bets on the throne peak are open. */
export class ThronePeakTipsPanl extends Reminder {
  constructor() {
    super('Game2/ThronePeak/ThronePeakTipsPanl', {
      award: textSetting('thronepeak_show'),
      notToday: {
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
    const { topThree } = season();
    showPodium(this, topThree.map(seatOf));
    for (const [i, head] of family(this, 'x_headIcon').entries()) {
      const holder = topThree.findLast(({ rank }) => rank === i + 1);
      const { fashion = 0, sexId = 1, frameId, userLv = 0 } = holder ?? {};
      head.visible = holder !== undefined;
      head.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId);
      family(this, 'x_lv')[i]!.text = holder ? fillIn(T.WZDFS_LEVEL, [userLv]) : '';
    }
  }
}
registerView('ThronePeakTipsPanl1', ThronePeakTipsPanl1);
