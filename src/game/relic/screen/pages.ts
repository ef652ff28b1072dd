/** Fills the four pages of the relics' screen. */

import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Button } from '../../../engine/Button.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { setHtmlTextShow } from '../../../ui/tools/colouredText.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { numStyle } from '../../bag/items/PropParsingTools.ts';
import type { AwardStrip } from '../../common/AwardStrip.ts';
import { costItems, showCost } from '../../common/cost.ts';
import { isTopRow } from '../../common/rowChain.ts';
import { showStars } from '../../common/stars.ts';
import { type MainKey, mainKeys } from '../../hero/power/attributes.ts';
import type { ArtifactInfo } from '../ArtifactInfo.ts';
import type { AttributeTexts } from '../attributes.ts';
import { getAttAddData1, getAttAddData2, getAttAddData3, getSkillData } from '../previews.ts';
import { expCost } from '../tables.ts';
import { ArtifactLvItem } from './cells.ts';

type Screen = Scenes['Artifact/ArtifactView'];
/**
 * Everything is optional, so a page may leave out labels that its scene does not have.
 */
type AttributeNodes = Partial<Record<MainKey | `${MainKey}Gain`, Label>>;

const BAR = { width: 516, ms: 200 } as const;
const STAR_PLACES = 5;

/**
 * Writes values with talents included. Without a relic or gains the labels are still written, so
 * nothing of a former relic remains.
 */
function showAttributes(nodes: AttributeNodes, relic: ArtifactInfo | undefined, gains?: AttributeTexts): void {
  const values = relic?.withTalents;
  for (const key of mainKeys) {
    const [value, gain] = [nodes[key], nodes[`${key}Gain`]];
    if (value) value.text = Tools.digitalConversion(values?.[key]);
    if (gain) gain.text = gains?.[key] ?? '';
  }
}

/** Only the stars that there are, in the colour of their tier: seven stars are two of the second. */
export function showOwnStars(row: Node, stars: number): void {
  // Seven stars give tier 2 and 7 - 5 = 2 places, while five still give tier 1 with all places
  // lit. Zero would give tier 0 and a count of 5, which is why the row is hidden then.
  const tier = Math.ceil(stars / STAR_PLACES);
  const count = stars - (tier - 1) * STAR_PLACES;
  row.visible = stars > 0;
  for (const [i, star] of row.children.entries()) {
    Object.assign(star, { visible: i < count, skin: `PublicImage/img_big_star_${tier}.png` });
  }
}

/**
 * The one page that is also drawn without a relic. It then hides the skill box and returns,
 * leaving the box's old contents unseen.
 */
export function showInfoView(view: Screen, relic: ArtifactInfo | undefined): void {
  showAttributes(view.info, relic, relic?.getAttAddData());
  view.x_skillBox.visible = relic !== undefined;
  view.x_noRelic.visible = !relic;
  if (!relic) return;
  view.x_skillIcon.skin = relic.getSkillIcon();
  view.x_skillName.text = relic.getSkillName();
  setHtmlTextShow(view.x_skillText, relic.getSkillText() || T.WU, 18, 'ffffff', 480);
  showOwnStars(view.x_skillStars, relic.getStarLv());
}

// ---- levels

/** `upLv` are the levels that it has just gained: the bar runs full once for each. */
export function showUpLvView(view: Screen, relic: ArtifactInfo, upLv: number): void {
  const relics = getInstance('ArtifactService');
  const chosenExp = relics.getCostAllExp();
  // The level that the relic would reach with the chosen materials added to its present
  // experience. With nothing chosen the difference is not above 0 and the label stays blank.
  const target = relics.getTargetLvByExp(relic.getExp() + chosenExp, relic);
  const levels = (target?.lv ?? 0) - relic.getLv();
  const isChosen = relics.getCostLength() > 0;
  view.x_lv.text = relic.getLv();
  view.x_lvAdd.text = levels > 0 ? `(+${levels})` : '';
  view.x_expAdd.text = chosenExp ? `+${chosenExp}` : '';
  showExperience(view, relic, chosenExp, upLv);
  showAttributes(view.level, relic, getAttAddData1(relic, target));
  EuiUtil.setListData(view.x_slotList, ArtifactLvItem, relics.getLvCostData());
  showCost(view.price, expCost(chosenExp), { held: true });
  // The label follows the same condition that `ArtifactView` uses to decide what a tap on this
  // button does.
  view.x_lvBtn.label = isChosen ? T.QIANGHUA : T.ARTIFACT_LAB11;
  // Once something is chosen the dot has done its work and goes out.
  view.x_lvRed.visible = !isChosen && relic.getLvRedPoint();
}

/** The bars span the level that the chosen materials work toward. */
function showExperience(view: Screen, relic: ArtifactInfo, chosenExp: number, upLv: number): void {
  const relics = getInstance('ArtifactService');
  const exp = relic.getExp();
  // Both ends are total experience, counted from the relic's beginning and not from its present
  // level.
  const from = relics.getTargetLvByExp(exp + chosenExp, relic)?.costExp ?? 0;
  const to = relics.handleExpBarShow(exp, chosenExp, relic.getQuailty())?.costExp ?? 0;
  // From 100 to 300, a total of 150 fills 516 * 50 / 200 = 129. At or past the end the bar is
  // full, which also covers equal ends and avoids a division by zero. A total at or below the
  // start gives 0, as happens to the present bar when the materials reach a higher level.
  const widthOf = (total: number): number => {
    if (total >= to) return BAR.width;
    return total > from ? (BAR.width * (total - from)) / (to - from) : 0;
  };
  // Without a real span the plain totals are shown against the relic's maximum.
  view.x_exp.text = to > from ? `${exp + chosenExp - from}/${to - from}` : `${exp + chosenExp}/${relic.getMaxExp()}`;
  // A redraw can come while the bars still move. Without this the old and new tweens would pull at
  // the same width.
  for (const bar of [view.x_lvBar, view.x_nextBar]) TweenManager.removeByTarget(bar);
  if (!chosenExp) view.x_nextBar.width = 0;
  else TweenManager.get(view.x_nextBar).to({ width: widthOf(exp + chosenExp) }, BAR.ms);
  const run = TweenManager.get(view.x_lvBar);
  // Each gained level adds a run to full width and an instant drop to 0, before the last run to
  // the present place. Two levels take 3 * 200 = 600 ms.
  for (let i = 0; i < upLv; i++) run.to({ width: BAR.width }, BAR.ms).to({ width: 0 }, 0);
  run.to({ width: widthOf(exp) }, BAR.ms);
}

// ---- stars and classes

/** Of relics, only the spare copies count as held. */
function showStepCost(caption: Label, strip: AwardStrip, cost: string): void {
  const items = costItems(cost);
  caption.visible = items.length > 0;
  for (const item of items) {
    item.numStyle = numStyle.heldOfAmountInLine;
    // Replaces the held amount for relics alone; other items keep what `costItems` has set.
    if (item.type === itemType.relic) item.myNum = getInstance('ArtifactService').getArtifactNumById(item.id);
  }
  strip.showRecords(items);
}

/**
 * Only the top step disables the button. With a level or copies lacking it can still be tapped,
 * and the service then answers.
 */
function showStepButton(button: Button, words: string, isTop: boolean): void {
  button.label = words;
  button.mouseEnabled = !isTop;
  paintButton(button, isTop ? 'grey' : 'yellow');
}

/**
 * Reaching the needed level exactly is enough: for 20, level 19 gets the notice and level 20 an
 * empty text.
 */
const levelLacked = (relic: ArtifactInfo, needLv: number): string =>
  relic.getLv() < needLv ? fillIn(T.RELIC_NEEDS_LEVEL, [needLv]) : '';

/** As many places as the relic can have stars. */
function showStarPlaces(row: Node, stars: number, relic: ArtifactInfo): void {
  showStars(row, Math.min(stars, STAR_PLACES));
  // Comes after `showStars`, so that places beyond the relic's maximum end up hidden whatever that
  // call did.
  for (const [i, star] of row.children.entries()) star.visible = i < relic.getMaxStarNum();
}

export function showSatrView(view: Screen, relic: ArtifactInfo): void {
  const row = relic.getStarConfig();
  if (!row) return;
  const isTop = isTopRow(row);
  // At the top the row stands in for the next one, so both sides show the same stars and no
  // further lookup can fail.
  const next = relic.getStarConfig(1) ?? row;
  // The skill is that of the next star, so the page shows what the step leads to.
  const skill = getSkillData(relic.getConfig(), next);
  showStarPlaces(view.x_starNow, row.lv, relic);
  showStarPlaces(view.x_starNext, next.lv, relic);
  showAttributes(view.star, relic, getAttAddData2(relic, next));
  view.x_starSkillIcon.skin = relic.getSkillIcon();
  view.x_starSkillName.text = skill ? `${skill.name}Lv.${skill.lv}` : '';
  view.x_starSkillText.text = skill?.text ?? '';
  showOwnStars(view.x_starSkillStars, next.lv);
  showStepCost(view.x_starCostLab, view.x_starCost, `${relic.getConfig()?.starCost}:${isTop ? 0 : row.cost}`);
  // Cost and needed level are read from the present row and not from the next: a row states what
  // it takes to leave it.
  view.x_starNeed.text = isTop ? '' : levelLacked(relic, row.reinforceLv);
  showStepButton(view.x_starBtn, isTop ? T.YIMANXING : T.SHENGXING, isTop);
  view.x_starRed.visible = relic.getSatrRedPoint();
}

export function showClassView(view: Screen, relic: ArtifactInfo): void {
  const row = relic.getClassLvConfig();
  if (!row) return;
  const isTop = isTopRow(row);
  // Falls back to the present row at the top, and also when no row is found for `nextId`. The
  // check `next === row` below then writes the "not open" text in place of a name.
  const next = (isTop ? null : relic.getClassConfigById(row.nextId)) ?? row;
  // The name is taken without its level and gets the class instead: class 2 adds "+2", class 0
  // adds nothing.
  const nameAt = (lv: number): string => relic.getNameAndLv(false) + (lv ? `+${lv}` : '');
  view.x_classNow.text = nameAt(row.lv);
  view.x_classNext.text = next === row ? T.NOT_OPEN : nameAt(next.lv);
  showAttributes(view.stepUp, relic, getAttAddData3(relic, next));
  const { classStr, talentStr } = relic.getClassTalent();
  // The talent box needs both texts; with either one empty it is hidden.
  view.x_talentBox.visible = Boolean(classStr && talentStr);
  view.x_talentClass.text = classStr;
  view.x_talentText.text = talentStr;
  // Copies are written as an `id:type:count` record, and left out at the top or when the step
  // costs none. `isGiven` then drops empty parts, so no stray `#` gets into the cost.
  const copies = row.cost && !isTop ? `${relic.getConfigId()}:${itemType.relic}:${row.cost}` : '';
  showStepCost(view.x_classCostLab, view.x_classCost, [copies, row.costProp].filter(isGiven).join('#'));
  view.x_classNeed.text = isTop ? '' : levelLacked(relic, row.needLv);
  showStepButton(view.x_classBtn, isTop ? T.YIMANJIE : T.SHENGJIE, isTop);
  view.x_classRed.visible = relic.getClassLvRed();
}
