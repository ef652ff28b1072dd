/** The pop-ups of hero support. */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { extractText } from '../../../core/words.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showCosts } from '../../../game/common/cost.ts';
import { Question } from '../../../game/common/Question.ts';
import { Tools } from '../../../ui/Tools.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { DBManager } from '../../../ui/widgets/DB.ts';
import { skillPositions, type Tier } from './HeroSupportService.ts';

const EMBLEM = { unlocked: 'HeroSupport/img_support3.png', locked: 'HeroSupport/img_supportHui3.png' } as const;
const UNLOCKING = 'image/chengxulonggu/zhuzhan.sk';
const TIER_COLOURS = { unlocked: '#ffe098', locked: '#b3b3b3' } as const;

/**
 * Looked up at each use and not while the module loads, so importing the views needs no registered
 * service yet.
 */
const support = () => getInstance2('HeroSupportService');
const views = () => getInstance('ViewControl');

/** The support level with its bonus and skills. */
export class HeroSupportPanel extends smallPanel('Game2/HeroSupport/HeroSupportPanel') {
  override initData(): void {
    // The emblem is drawn apart from the refresh, so that a refresh during an unlock doesn't light
    // it before the animation does.
    this.#showEmblem();
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROSUPPORTUPSUCCESS);
    // The costs and the red point depend on what the player owns, so they would go stale if only
    // upgrades were heard.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd, data]: Received): void {
    this.#refresh();
    // Both messages renew the figures, but only an upgrade touches the emblem. Its data, if
    // truthy, asks for the unlock animation; otherwise the emblem is set at once.
    if (cmd !== MsgCMD.HEROSUPPORTUPSUCCESS) return;
    if (data) this.#playUnlock();
    else this.#showEmblem();
  }
  override touchTapHandler({ target }: Touch): void {
    // The names of the icons end in their position, so position 2 is matched with x_skillIcon2.
    // The test below takes 0 for no match, so a position has to be a number other than 0.
    const position = skillPositions.find((it) => target === this[`x_skillIcon${it}`]);
    if (position) views().addSmallPanel(makeView('HeroSupportSkillPanel', position));
    else if (target === this.x_explain) views().addSmallPanel(makeView('PublicExplainPanel', T.HEROSUPPORT4));
    else if (target === this.x_upBtn) support().upLv();
  }

  /**
   * Reads everything anew from the service and keeps no copy, so it can run after any message, in
   * any order.
   */
  #refresh(): void {
    const { supportLv, nextCost } = support();
    const bonus = support().supportGetAtt();
    for (const key of ['hp', 'atk', 'def'] as const) {
      this[`x_${key}Lab`].text = `${T.QUANTI}${T[key]} +${Tools.digitalConversion(bonus[key])}`;
    }
    // Level 0 means that support isn't unlocked yet. A level without a table row shows an empty
    // name.
    this.x_lv.text = supportLv ? (support().getConfig()?.name ?? '') : T.HEROSUPPORT_LOCKED;
    showCosts(this.costs, nextCost);
    // An undefined next cost marks the highest level and is tested first. Otherwise level 0 offers
    // the unlocking, and any higher level an upgrade. The same condition disables and greys the
    // button, so at the top a tap can't ask for another level.
    this.x_upBtn.label = nextCost === undefined ? T.MAX_LV : supportLv ? T.SHENGJI : T.UNLOCK;
    this.x_upBtn.mouseEnabled = nextCost !== undefined;
    paintButton(this.x_upBtn, nextCost === undefined ? 'grey' : 'yellow');
    this.x_upBtnRed.visible = support().supportRedPoint();
    for (const position of skillPositions) {
      // There may be no tier for a position. Its icon and name are then empty, and the mask stays
      // on.
      const tier = support().getSkillByLv(position);
      this[`x_skillIcon${position}`].skin = tier?.config?.icon ?? '';
      // Despite its name, isLock is true once the tier is unlocked, so the mask covers the icon
      // while it is false.
      this[`x_skillIconMask${position}`].visible = !tier?.isLock;
      this[`x_skillName${position}`].text = tier?.config?.name ?? '';
    }
  }
  #showEmblem(): void {
    this.x_bigIcon.skin = support().supportLv ? EMBLEM.unlocked : EMBLEM.locked;
  }
  /** The emblem lights up when the animation says so, at the latest at its end. */
  #playUnlock(): void {
    const light = this.x_heroBox.addChild(DBManager.createDragonByName(UNLOCKING));
    // This may run before the handler at the end or not at all. Showing the emblem twice is
    // harmless, since it only sets the picture for the current level again.
    light.setEventHandler((name) => name.includes('playSkill') && this.#showEmblem());
    light.setCompleteHandler(() => {
      light.visible = false;
      this.#showEmblem();
    });
    // Started last, when both handlers are in place, so that neither signal can be missed.
    light.play('stand', false);
  }
}
registerView('HeroSupportPanel', HeroSupportPanel);

class HeroSupportSkillItem extends sceneItem('Game2/HeroSupport/HeroSupportSkillItem')<Tier> {
  override dataChange({ lv, config, isLock, lockStr }: Tier): void {
    this.x_text.text = config ? `Lv.${lv} ${extractText(config.text)}` : '';
    // Here too a true isLock means unlocked, which gives the bright colour.
    this.x_text.color = isLock ? TIER_COLOURS.unlocked : TIER_COLOURS.locked;
    // The condition is shown only for a tier that has a table row and is still locked. With "二阶"
    // as lockStr it reads "(助战二阶解锁)".
    this.x_lockLab.text = isLock || !config ? '' : `(${T.HEROSUPPORT1}${lockStr}${T.HEROSUPPORT5})`;
  }
}

/** The tiers of the skill at a position. */
export class HeroSupportSkillPanel extends smallPanel('Game2/HeroSupport/HeroSupportSkillPanel')<number | undefined> {
  /**
   * Opened without a position, the panel shows the first one.
   */
  override initData(position = 1): void {
    const tiers = support().getSkillDataByPosId(position);
    // The title is the name of the last tier in the list. With no tiers, or an empty name, the
    // general title for support skills stands in.
    this.x_title.text = tiers.at(-1)?.config?.name || T.HEROSUPPORT2;
    EuiUtil.setListData(this.x_list, HeroSupportSkillItem, tiers);
  }
}
registerView('HeroSupportSkillPanel', HeroSupportSkillPanel);

/** The function that begins the fight, and its argument: `isTip` if `type` is 1, `starData` if it is 2. */
interface Reminder {
  FunCall(argument: unknown): void;
  thisObj: object;
  type: number;
  isTip?: boolean;
  starData?: unknown;
}

/**
 * Calls the function with the one argument that fits the type, and with thisObj as its `this`. A
 * type other than 1 or 2 calls nothing, so the fight wouldn't begin.
 */
function goOn({ FunCall, thisObj, type, isTip, starData }: Reminder): void {
  if (type === 1) FunCall.call(thisObj, isTip);
  else if (type === 2) FunCall.call(thisObj, starData);
}

/** Asks before a fight whether to go on, because the support slot is empty. */
export class HeroSupportTipView extends Question {
  constructor(reminder?: Reminder) {
    // The reminder is kept in the closure until the player agrees. Without a reminder there is no
    // action for yes.
    const asking = { text: T.HEROSUPPORT6, yes: reminder && (() => goOn(reminder)) };
    super('HeroDengXian/DengXianTipView', asking, { isName: false });
  }
}
registerView('HeroSupportTipView', HeroSupportTipView);
