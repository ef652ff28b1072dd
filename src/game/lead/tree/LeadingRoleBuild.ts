/*
 * Draws one tier of a method as nodes joined by lines and lets the player practise its next level.
 * Every change of what is shown goes through #choose, which stores the node and the state of its
 * bubble and then redraws tier, nodes, selection and button. The button sends a request, and when
 * the practice message arrives the view moves on to the next level. The method is looked up by id
 * each time, so the drawing follows the service's current state.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { DESIGN } from '../../../ui/views/BaseView.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { linesOf } from '../bonuses.ts';
import { leadFeature } from '../features.ts';
import { joinPoints } from '../joinPoints.ts';
import { amountOf } from '../LeadingRoleAttributeAdd.ts';
import type { LeadingRoleInfo, LevelRow } from './LeadingRoleInfo.ts';
import { practiceType } from './LeadingRoleService.ts';
import { talentHeading } from './talentWords.ts';
import { getBuildPosition } from './tierPicture.ts';

const NODE_SIZE = { small: 59, large: 98 } as const;
const BUBBLE_MARGIN = 8;

/**
 * One text for all gains of a level, each as name+amount with two spaces between them. Bubble,
 * text line and the question before a breakthrough share it.
 */
const gainWords = (method: LeadingRoleInfo, row: LevelRow): string =>
  linesOf(method.gainAt(row))
    .map((line) => `${line.iconName}+${amountOf(line)}`)
    .join('  ');

/** One tier of a method, with a node for each level. Its data is the method's id. */
export class LeadingRoleBuild extends sceneView('LeadingRole/LeadingRoleBuild')<number> {
  /** The level of the chosen node. Its tier is shown. */
  #chosen: LevelRow | undefined;
  /**
   * Whether the bubble with the gains is open at the chosen node. It is kept so that a redraw
   * after a message doesn't reopen a bubble the player has closed.
   */
  #hasBubble = true;

  /**
   * Undefined if the service doesn't know the id; the callers check for it before drawing.
   */
  get #method(): LeadingRoleInfo | undefined {
    return getInstance('LeadingRoleService').getRoleArrById(this.data);
  }

  override init(): void {
    // From 17 to 377 degrees is exactly one full turn, so the loop starts over without a visible
    // jump.
    this.x_tween.rotation = 17;
    TweenManager.get(this.x_tween, { loop: true }).to({ rotation: 377 }, 4000);
    // The earlier choice is kept only if it belongs to the method now shown. After a change of
    // method its row isn't among the levels, and the view goes to the next one.
    if (this.#chosen && this.#method?.levels.includes(this.#chosen)) this.#choose(this.#chosen, this.#hasBubble);
    else this.#toNext();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LEADINGROLE_ICON_XIULIAN);
    this.addMessage(MsgCMD.LEADINGROLE_GET_MSG);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // Practice moves the choice on to the next level. The other messages redraw the same node with
    // its bubble as it was.
    if (cmd === MsgCMD.LEADINGROLE_ICON_XIULIAN) this.#toNext();
    else this.#choose(this.#chosen, this.#hasBubble);
  }
  override touchTapHandler({ target }: Touch): void {
    const [method, chosen] = [this.#method, this.#chosen];
    if (!method || !chosen) return;
    // Only nodes of the shown tier can match. Places count from 1 and nodes from 0, so place 1 is
    // node 0.
    const node = method
      .getRoleBuildArrByTier(chosen.tier)
      .find(({ place }) => family(this, 'x_img')[place - 1] === target);
    // Another node opens its bubble. The same node toggles it: open becomes closed, closed becomes
    // open.
    if (node) this.#choose(node, node !== chosen || !this.#hasBubble);
    else if (target === this.x_left) this.#toTier(method, chosen.tier - 1);
    else if (target === this.x_right) this.#toTier(method, chosen.tier + 1);
    else if (target === this.x_return) this.#toNext(false);
    else if (target === this.x_btn && method.next) practise(method, method.next);
  }

  #toNext(hasBubble = true): void {
    // When all levels are done there is no next one, and the last level is chosen instead.
    this.#choose(this.#method?.next ?? this.#method?.levels.at(-1), hasBubble);
  }
  #toTier(method: LeadingRoleInfo, tier: number): void {
    const rows = method.getRoleBuildArrByTier(tier);
    // A tier without rows lies past one of the ends: the view stays where it is and a tip tells
    // which end.
    if (!rows.length) TipsControl.show(tier < 1 ? T.LEADINGROLE_16 : T.LEADINGROLE_17);
    else this.#choose(rows.find(({ lv }) => lv > method.nowLv) ?? rows.at(-1));
  }
  #choose(row: LevelRow | undefined, hasBubble = true): void {
    const method = this.#method;
    // Both fields are set before drawing, because #showChosen reads the bubble's state from the
    // field.
    this.#chosen = row;
    this.#hasBubble = hasBubble;
    if (!method || !row) return;
    this.#showTier(method, row);
    this.#showNodes(method, method.getRoleBuildArrByTier(row.tier));
    this.#showChosen(method, row);
    this.#showPractice(method, row.tier);
  }

  #showTier(method: LeadingRoleInfo, { tier, tierImage }: LevelRow): void {
    const talent = method.talentAhead(tier);
    this.x_name.text = method.config.name;
    this.x_power.text = digitalConversion(method.power);
    this.x_ViewBg.skin = tierImage;
    this.x_tier.text = fillIn(T.TREE_TIER, [getInstance('LeadingRoleService').getStage(tier)]);
    this.x_left.visible = tier > 1;
    this.x_right.visible = tier < method.alltier;
    this.x_title1.text = talent ? talentHeading(method, talent) : '';
    this.x_title2.text = talent?.talentInfo?.intro ?? '';
  }
  #showNodes(method: LeadingRoleInfo, rows: readonly LevelRow[]): void {
    const [nodes, ways, lines] = [family(this, 'x_img'), family(this, 'x_way'), family(this, 'x_line')];
    // Tiers may use fewer nodes than the last one shown, so all are hidden first and those in use
    // are shown again below.
    for (const it of [...nodes, ...ways, ...lines]) it.visible = false;
    for (const [i, row] of rows.entries()) {
      const [node, point, before] = [nodes[row.place - 1], getBuildPosition(row), rows[i - 1]];
      if (!node || !point) continue;
      const [isReached, size] = [row.lv <= method.nowLv, sizeOf(method, row)];
      // The picture's name ends in 0 for a reached level and in 1 for one still ahead.
      node.skin = `${row.placeImage}_${isReached ? 0 : 1}.png`;
      node.size(size, size).pos(point.x, point.y).visible = true;
      // The line into place 2 has index 0. Place 1 gives index -1, finds nothing and so has no
      // line. A reached level takes the lit line, another the plain way.
      const [from, line] = [before && getBuildPosition(before), (isReached ? lines : ways)[row.place - 2]];
      if (!from || !line) continue;
      joinPoints(line, from, point);
      line.visible = true;
    }
    const { next } = method;
    // The marker of the next level appears only while that level's tier is on view.
    const here = next && rows.includes(next) ? getBuildPosition(next) : undefined;
    this.x_nowTips.visible = here !== undefined;
    // Set below the node's edge: 59 / 2 + 8 = 37.5 under the centre of a small node, 57 under a
    // large one.
    if (next && here) this.x_nowTips.pos(here.x, here.y + sizeOf(method, next) / 2 + 8);
  }
  #showChosen(method: LeadingRoleInfo, row: LevelRow): void {
    const [point, size, words] = [getBuildPosition(row), sizeOf(method, row), gainWords(method, row)];
    this.x_tips.text = words;
    this.x_tween.visible = point !== undefined;
    this.x_addtips.visible = point !== undefined && this.#hasBubble;
    if (!point) return;
    this.x_tween.size(size * 2, size * 2).pos(point.x, point.y);
    this.x_addtipsTxt.text = words;
    // Measured after the text is set, since the width depends on the words; 32 is added as room
    // around them.
    const width = this.x_addtipsTxt.width + 32;
    // Centred over the node but kept 8 away from the sides. A bubble 200 wide at x 50 would begin
    // at -50 and is moved to 8.
    const left = clamp(point.x - width / 2, BUBBLE_MARGIN, DESIGN.width - width - BUBBLE_MARGIN);
    this.x_addtips.width = width;
    this.x_addtips.pos(left, point.y - size / 2 - this.x_addtips.height - BUBBLE_MARGIN);
  }
  #showPractice(method: LeadingRoleInfo, tier: number): void {
    const { next } = method;
    // Button and price show only on the tier of the next level. With no level left, next is
    // undefined and both are hidden on every tier.
    for (const it of [this.x_btn, this.x_costBox]) it.visible = next?.tier === tier;
    this.x_return.visible = tier !== method.nowtier;
    this.x_has.visible = method.isTierOver(tier);
    this.x_btn.label = next && method.isBreakthrough(next) ? T.TUPO : T.XIULIAN;
    this.x_red.visible = getInstance('LeadingRoleService').getUpdateRed(method);
    showCost(this.price, method.getDataByLv()?.cost, { held: true });
  }
}
registerView('LeadingRoleBuild', LeadingRoleBuild);

const sizeOf = (method: LeadingRoleInfo, row: LevelRow): number =>
  method.isBreakthrough(row) ? NODE_SIZE.large : NODE_SIZE.small;

/**
 * Sends an ordinary level at once. A breakthrough asks first, and its request leaves only when the
 * player agrees.
 */
function practise(method: LeadingRoleInfo, next: LevelRow): void {
  // The level is the one passed in at the tap, so a question left open still asks for the level it
  // named.
  const send = (type: number) => getInstance('LeadingRoleService').getIconXiuLian(next.lv, method.id, type);
  if (!method.isBreakthrough(next)) {
    send(practiceType.practice);
    return;
  }
  const question = makeView('CpProfitShowUi', {
    title: T.TUPO,
    text: fillIn(T.TREE_BREAK, [method.config.name, gainWords(method, next)]),
    yesWords: T.QUEDING,
    yes: () => send(practiceType.breakthrough),
  });
  getInstance('ViewControl').addSmallPanel(question);
}

export class LeadingRoleBuildControl extends BaseControl<LeadingRoleBuild> {
  constructor() {
    super('LeadingRoleBuild', leadFeature.tree);
  }
}
register('LeadingRoleBuildControl', LeadingRoleBuildControl);
