/*
 * Draws the machine screen from what ApplianceService holds: the open machine with its talents,
 * parts, garrison, strength and launch state. The fixed texts and the row of machines are set once
 * in init, and #show paints the rest. Apart from hiding a talent's explanation, taps only call
 * services or open pop-ups, and the messages listed in addViewHandler lead back to #show. Two of
 * those messages just show and hide the explanation and skip the redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { openPage } from '../../../game/city/places.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { showSkeleton } from '../../../game/common/showSkeleton.ts';
import { describeSkill, hidePressedSkill } from '../../../game/guild/pressedSkill.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { ApplianceInfo } from '../ApplianceInfo.ts';
import { POSITIONS, TO_RESEARCH } from '../parts.ts';
import { ApplianceDefendItem, ApplianceEquipItem, ApplianceItem, ApplianceTalentItem } from './cells.ts';

/** The talents' size and gap, and how many are in sight. Further ones can be scrolled to. */
const TALENT = { width: 106, gap: 20, inSight: 3 } as const;

const machines = () => getInstance2('ApplianceService');
const machinePass = () => getInstance2('ApplianceMakesService');
const views = () => getInstance('ViewControl');

/** The machine screen. It shows one machine, which the player chooses in the row above it. */
export class ApplianceView extends sceneView('Game2/Appliance/ApplianceView') {
  override init(): void {
    this.x_firingLab.text = T.APPLIANCELAB1;
    this.x_heroLab.text = T.APPLIANCELAB2;
    for (const key of ['hp', 'atk', 'def'] as const) this[`x_${key}Lab`].text = T[key];
    // Filled only here, since each ApplianceItem listens to messages and redraws itself.
    this.x_applianceList.setData(machines().getAppListData(), ApplianceItem);
    hidePressedSkill(this);
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.APPLIANCE_GETMSG,
      MsgCMD.APPLIANCE_RUSH_SELECT,
      MsgCMD.APPLIANCE_EQUIP_RUSH,
      MsgCMD.APPLIANCE_HERO_RUSH,
      MsgCMD.APPLIANCE_OPEN,
      MsgCMD.APPLIANCE_SLIT_OPEN,
      MsgCMD.APPLIANCE_YCRED,
      MsgCMD.APPLIANCE_CLICK_TALENT,
      MsgCMD.APPLIANCE_UP_TALENT,
      MsgCMD.TYWARMAK_MSG,
    );
  }
  override recvMsg(...[event, data]: Received): void {
    // The talent cell sends this when it is pressed, with the name and text to show. A full redraw
    // here would set the list anew that holds the pressed cell.
    if (event === MsgCMD.APPLIANCE_CLICK_TALENT) describeSkill(this, data);
    else if (event === MsgCMD.APPLIANCE_UP_TALENT) hidePressedSkill(this);
    else this.#show();
  }
  override touchTapHandler({ target }: Touch): void {
    const slot = getInstance('ApplianceBattleService');
    hidePressedSkill(this);
    if (target === this.x_firingBtn) views().addSmallPanel(makeView('ApplianceBootPanel'));
    else if (target === this.x_autoBtn) machines().oneClickWear();
    else if (target === this.x_explain) views().addSmallPanel(makeView('PublicExplainPanel', T.APPLIANCELAB33));
    else if (target === this.x_orderBtn) openPage(ActivityCMD.APPLIANCE_MAKES, 'ApplianceMakesService');
    else if (target === this.x_buji) getInstance('PackService').jumpView(TO_RESEARCH);
    else if (target === this.x_qxShangZhen) {
      slot.changeDressAppliance();
      slot.openAppBattlePanel(HeroDmblCMD.MAOXIAN);
    }
  }

  #show(): void {
    // Does not depend on the open machine, so it is set even when the method returns early and
    // leaves the rest as it was.
    this.x_orderBtnRed.visible = machinePass().redAll();
    const machine = machines().getAppInfo();
    if (!machine) return;
    this.x_name.text = spaced(machine.config.name);
    this.x_name.color = Contents.nameColour(machine.config.quality, 1);
    showSkeleton(this.x_iconBox, machine.config.imageAction);
    this.#showTalents(machine);
    this.#showLaunch(machine);
    // The numbers are positions, by which the cells look up their parts. Their order here only
    // decides which cell shows which position: the second cell shows position 4.
    EuiUtil.setListData(this.x_equipList, ApplianceEquipItem, [1, 4, 2, 5, 3, 6], true, false);
    EuiUtil.setListData(this.x_heroList, ApplianceDefendItem, POSITIONS, false, false);
    // Power is split off because it is drawn in its own font, with an empty text at 0, while the
    // other three share one loop.
    const { power, ...strength } = machine.getAllAttShow();
    for (const key of ['hp', 'atk', 'def'] as const) this[`x_${key}`].text = Tools.digitalConversion(strength[key]);
    const words = power ? `z${Tools.digitalConversion(power, true)}` : '';
    this.x_fntRunTime.rushFntHBox(this.x_power, words, FntCMD.POWER);
  }
  #showTalents(machine: ApplianceInfo): void {
    const talents = machine.getTalentandSkillArr();
    const shown = Math.min(talents.length, TALENT.inSight);
    // The list is just as wide as the talents in sight, with no gap after the last: two give 2 *
    // 126 - 20 = 232, and three or more give 358. From four talents on, it can be scrolled.
    this.x_talentList.width = shown * (TALENT.width + TALENT.gap) - TALENT.gap;
    this.x_talentList.setIsCanRoll(talents.length > TALENT.inSight);
    this.x_talentList.setData(talents, ApplianceTalentItem);
  }
  #showLaunch(machine: ApplianceInfo): void {
    // The button shows whenever the machine is ready, even if no slot can be used; the red dot
    // needs a usable slot as well. x_firingBg is for a machine that is neither ready nor launched.
    const isReady = machine.getOkActivate();
    this.x_firingBg.visible = !isReady && !machine.getActivateStage();
    this.x_firingBtn.visible = isReady;
    this.x_firingred.visible = isReady && machines().getCanUseSlotNum().num > 0;
    this.x_heroLab.visible = !machine.getActivateStage();
    // Chooses the label and colour only. The tap passes nothing of this to oneClickWear, so both
    // have to judge the machine in the same way.
    const wearsAll = machines().isOneClickWearIds(machine);
    this.x_autoBtn.label = wearsAll ? T.APPLIANCE_WEAR_ALL : T.APPLIANCE_REMOVE_ALL;
    paintButton(this.x_autoBtn, wearsAll ? 'green' : 'blue');
  }
}
registerView('ApplianceView', ApplianceView);
