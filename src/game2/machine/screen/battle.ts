/*
 * Lists machines for one line-up and passes the player's choice to ApplianceBattleService. The id
 * of the chosen machine is kept in ApplianceService: initData puts it there, and #show reads it
 * back for every redraw. The message APPLIANCEDMBLRUSH serves in both directions: it redraws this
 * list, and the pop-up sends it on closing.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { extractText } from '../../../core/words.ts';
import { Contents } from '../../../ui/Contents.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { BattleOffer, BattleTarget } from '../ApplianceService.ts';

const machines = () => getInstance2('ApplianceService');

class ApplianceBattleItem extends sceneItem('Game2/ApplianceBattle/ApplianceBattleItem')<BattleOffer> {
  override dataChange(offer: BattleOffer): void {
    const { appInfo: machine, battleId } = offer;
    const skill = Table.get('skillConfig', machine.getSkillId());
    const isLaunched = machine.getActivateStage();
    // An unlaunched machine is never marked as chosen, even if its id matches.
    const isChosen = isLaunched && machine.id === battleId;
    this.x_icon.skin = machine.config.icon;
    this.x_name.text = machine.config.name;
    this.x_name.color = Contents.nameColour(machine.config.quality);
    this.x_skill.text = skill ? `${skill.name}：${extractText(skill.text)}` : '';
    this.x_btn.label = isLaunched
      ? isChosen
        ? T.APPLIANCE_BATTLE_OFF
        : T.APPLIANCE_BATTLE_ON
      : T.APPLIANCE_NOT_LAUNCHED;
    paintButton(this.x_btn, isLaunched ? (isChosen ? 'blue' : 'yellow') : 'grey');
    // Choosing a machine and taking it off run the same call, which does not say which of them is
    // meant. An unlaunched machine only gives a hint.
    onTap(this.x_btn, () => (isLaunched ? choose(offer) : TipsControl.show(T.APPLIANCELAB1)));
  }
}

function choose({ appInfo, dmblType, teamType, WZState, activityNum, TTTTeamType }: BattleOffer): void {
  // The arguments go by position, so their order must be kept.
  getInstance('ApplianceBattleService').appBattle(appInfo.id, dmblType, teamType, WZState, activityNum, TTTTeamType);
}

/** The player chooses the machine of a line-up. */
export class ApplianceBattlePanel extends smallPanel('Game2/ApplianceBattle/ApplianceBattlePanel')<BattleTarget> {
  override initData(target: BattleTarget): void {
    // Has to come before #show, which asks the service and not the target for the id.
    machines().setAppBattleId(target.battleId);
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.APPLIANCEDMBLRUSH);
  }
  override recvMsg(): void {
    this.#show();
  }
  /** Tells the line-up board that has opened this pop-up to show its machine anew. */
  override removeViewHandler(): void {
    Message.send(MsgCMD.APPLIANCEDMBLRUSH);
  }
  #show(): void {
    // this.data still has the id from the opening, so the service's present id must come after the
    // spread to replace it.
    const offers = machines().getAppBattleArr({ ...this.data, battleId: machines().getAppBattleId() });
    EuiUtil.setListData(this.x_list, ApplianceBattleItem, offers);
  }
}
registerView('ApplianceBattlePanel', ApplianceBattlePanel);
