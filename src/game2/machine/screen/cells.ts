/*
 * Draws the cells of the machine screen, and a hero's icon and level for the garrison pop-up as
 * well. The cells for parts and garrison get only a position and look up the open machine in
 * ApplianceService at each draw, so their lists must be set again when that machine changes.
 * ApplianceItem has its machine as data and redraws itself on messages. A pressed talent opens
 * nothing itself: it sends its words as a message, which the screen shows.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { HBox } from '../../../engine/Box.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { whilePressed } from '../../../ui/tools/hold.ts';
import { showQualityFrame } from '../../../ui/tools/nodes.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { ApplianceItemBaseItem, ApplianceNucleusSkItemBaseItem } from '../../cells.ts';
import type { ApplianceInfo, TalentEntry } from '../ApplianceInfo.ts';

declare module '../../../core/Message.ts' {
  // Adds the type of this message's data, so that sender and receiver agree on name and text.
  interface EventData {
    APPLIANCE_CLICK_TALENT: { name: string; text: string };
  }
}

const EMPTY = 'PublicImage/img_quality_00.png';

const machines = () => getInstance2('ApplianceService');
const views = () => getInstance('ViewControl');

/** A machine in the row from which the player chooses. */
export class ApplianceItem extends ApplianceItemBaseItem<ApplianceInfo> {
  override dataChange(machine: ApplianceInfo): void {
    this.x_icon.skin = machine.config.icon;
    this.x_lockImg.visible = !machine.getActivateStage();
    this.x_selectImg.visible = machine.id === machines().getOpenAppId();
    this.x_red.visible = machine.getRedPoint();
    // The handler holds the machine of this draw but asks for the open id at the tap, so tapping
    // the machine already open does nothing.
    onTap(this.x_icon, () => {
      if (machine.id !== machines().getOpenAppId()) machines().setOpenAppId(machine.id);
    });
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.APPLIANCE_RUSH_SELECT,
      MsgCMD.APPLIANCE_GETMSG,
      MsgCMD.APPLIANCE_OPEN,
      MsgCMD.APPLIANCE_EQUIP_RUSH,
      MsgCMD.APPLIANCE_HERO_RUSH,
      MsgCMD.APPLIANCE_SLIT_OPEN,
      MsgCMD.GOOD_NUM_REFRESH,
    );
  }
  override recvMsg(): void {
    // Without data there is no machine to draw, so the message is passed over.
    if (this.data) this.dataChange(this.data);
  }
}

/** A talent or the skill of a machine. Its explanation shows while a finger lies on it. */
export class ApplianceTalentItem extends ApplianceNucleusSkItemBaseItem<TalentEntry> {
  override dataChange({ talent, skill }: TalentEntry): void {
    this.x_lockLab.text = '';
    this.x_lockBg.visible = this.x_red.visible = false;
    // The talent is looked up first, and the skill only if there is no such talent. #explain keeps
    // the same order, so the words fit the icon.
    this.x_icon.skin = (Table.get('talentConfig', talent) ?? Table.get('skillConfig', skill))?.icon ?? '';
  }
  override addViewHandler(): void {
    // The release sends its message even if the press found nothing to explain.
    whilePressed(
      this.x_icon,
      () => this.#explain(),
      () => Message.send(MsgCMD.APPLIANCE_UP_TALENT),
    );
  }
  #explain(): void {
    const { talent = 0, skill = 0 } = this.data ?? {};
    const row = Table.get('talentConfig', talent);
    const words = row ? { name: row.name, text: row.intro } : Table.get('skillConfig', skill);
    if (words) Message.send(MsgCMD.APPLIANCE_CLICK_TALENT, words);
  }
}

/** A place for a part of the machine on view. An empty one names the quality that fits. */
export class ApplianceEquipItem extends sceneItem('Game2/Appliance/ApplianceEquipItem')<number> {
  override dataChange(position: number): void {
    const machine = machines().getAppInfo();
    const part = machine?.getPart(position);
    const needed = machine?.getEquipQuailty(position) ?? 0;
    const row = part?.getConfig();
    this.x_icon.skin = row?.icon ?? EMPTY;
    this.x_add.visible = !part;
    // Positions start at 1, so position 1 takes the first slot name. An empty place takes the text
    // for its needed quality instead, and a number beyond the list gives an empty name.
    this.x_name.text = (part ? T.APPLIANCE_SLOTS[position - 1] : T.APPLIANCE_NEEDS[needed]) ?? '';
    this.x_name.color = Contents.nameColour(part ? 0 : needed, 1);
    this.x_red.visible = machine?.wearEquipRedByType(position) ?? false;
    showQualityFrame(this.x_mcBox, row?.quality ?? 0);
  }
  override touchTapHandler({ target }: Touch): void {
    const machine = machines().getAppInfo();
    if (target !== this.x_icon || !machine) return;
    const part = machine.getPart(this.data);
    const popUp = part
      ? makeView('ApplianceNuTips', { partId: part.id, machineId: machine.id })
      : makeView('ApplianceNuChangePanel', this.data);
    views().addSmallPanel(popUp);
  }
}

interface HeroNodes {
  icon: Image;
  levelBox: HBox;
  level: BitmapFontUi;
}
/** Shows one of the player's heroes, or an empty place. */
export function showHero({ icon, levelBox, level }: HeroNodes, heroId: number): void {
  // Both nodes are set even if no hero is found, to the empty picture and an empty text. Skipping
  // them would leave an earlier hero in view.
  const hero = getInstance('HeroService').getHeroDataById1(heroId);
  icon.skin = hero?.getIcon(false) ?? EMPTY;
  level.rushFntHBox(levelBox, hero?.getLv() ?? '', FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
}

/** A place in the garrison of the machine on the screen. */
export class ApplianceDefendItem extends sceneItem('Game2/Appliance/ApplianceDefendItem')<number> {
  override dataChange(position: number): void {
    const machine = machines().getAppInfo();
    // Position 1 is heroes[0]. No machine, a missing entry and an empty place all come out as 0.
    const heroId = machine?.heroes[position - 1] ?? 0;
    const isLaunched = machine?.getActivateStage() ?? false;
    showHero(this.hero, heroId);
    // x_add needs a launched machine, and a tap obeys the same rule: before the launch it only
    // shows a hint.
    this.x_add.visible = isLaunched && !heroId;
    this.x_red.visible = !heroId && (machine?.enterHeroRed() ?? false);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.hero.icon) return;
    if (machines().getAppInfo()?.getActivateStage()) views().addSmallPanel(makeView('ApplianceHeroPanel'));
    else TipsControl.show(T.APPLIANCE_16);
  }
}
