/*
 * Lists the arena's fight reports and offers their replays. Opening the window asks the fight
 * service for the reports; its `LDLT_RECORD` message then fills the list, newest first, and each
 * row draws itself from one report.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showFightRecord } from '../../../game/common/fightRecord.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { SixRingFightMsgInfo, SixRingFightMsgUserInfo } from '../../../schema/types.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';

const fights = () => getInstance2('LDLTFightService');

/**
 * A missing user gives an empty name and head, and frame 0.
 */
const sideOf = (user: SixRingFightMsgUserInfo | undefined) => ({
  name: user ? nameWithServer({ serverId: user.serverId, name: user.petName }) : '',
  head: user ? getInstance('LeadActorService').getHeadImage(user.fashionId, user.sexId) : '',
  frameId: user?.frameId ?? 0,
});

class LDLTRecoreItem extends sceneItem('Game2/LDLT/LDLTRecoreItem')<SixRingFightMsgInfo> {
  override dataChange(report: SixRingFightMsgInfo): void {
    const { atkUser, defUser, winUserId, fightTime, sign1 } = report;
    const { user_id: ownId } = getInstance('UserDataModel');
    const isAttack = atkUser?.userId === ownId;
    // Result and points are seen from the player's side: when he defended, the change comes from
    // `defUser`. A report without `sign1` offers no replay; otherwise `playRecord` passes on all
    // three signs.
    showFightRecord(this.record, {
      attacker: sideOf(atkUser),
      defender: sideOf(defUser),
      isAttack,
      isWin: winUserId === ownId,
      points: (isAttack ? atkUser : defUser)?.addJf ?? 0,
      time: fightTime,
      replay: sign1 ? () => fights().playRecord(report) : undefined,
    });
  }
}

/** The player's challenges, and those against his defence. */
export class LDLTRecord extends smallPanel('Game2/LDLT/LDLTRecord') {
  override addViewHandler(): void {
    this.x_title.text = T.ZHANBAO;
    this.x_list.emptyText = T.LDLT23;
    // Registered before the request, so that the panel is listening when the reply comes.
    this.addMessage(MsgCMD.LDLT_RECORD);
    fights().getRecord();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, LDLTRecoreItem, fights().recordData);
  }
}
registerView('LDLTRecord', LDLTRecord);
