/*
 * Fills the pop-up that follows the activation of a totem or the gain of a star. The type in the
 * data picks one of two layouts, and each attribute row is fed by a pair. An activation gives
 * pairs with one entry, while a star joins the values at one star less to those at the present
 * count. The totem must therefore already carry its new star when the pop-up opens.
 */
import { getInstance2, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { Contents } from '../../ui/Contents.ts';
import { celebrate } from '../../ui/tools/celebrate.ts';
import { showQualityFrame } from '../../ui/tools/nodes.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../ui/views/scenes.ts';
import { shownAs, type TotemAttribute, valueWords } from './attributes.ts';
import type { TotemInfo } from './TotemInfo.ts';
import { success } from './TotemService.ts';
import { talentLine } from './talentLine.ts';
import { showTotemStars } from './tile.ts';

/**
 * The second entry is absent after an activation, and undefined when a star leaves no attribute
 * with the same id.
 */
type Pair = readonly [before: TotemAttribute, after?: TotemAttribute | undefined];

/**
 * The first box stands here when it is alone, and moves to LEFT to make room for the arrow and the
 * second box.
 */
const MIDDLE = 196;
const LEFT = 40;

/** An attribute that a totem brings, or its values before and after a star. */
class TotemSuccessSxItem extends sceneItem('Game2/Totem/TotemSuccessSxItem')<Pair> {
  override dataChange([before, after]: Pair): void {
    // The layout follows the type stored in the entry, not the presence of a second value. A
    // change without a match still shows the arrow and the second box, with an empty value.
    const isChange = before.type === shownAs.change;
    this.x_bg.visible = this.x_arrow.visible = this.x_box2.visible = isChange;
    this.x_box1.x = isChange ? LEFT : MIDDLE;
    this.x_icon1.skin = this.x_icon2.skin = before.icon;
    this.x_name1.text = this.x_name2.text = `${before.name}:`;
    this.x_val1.text = valueWords(before);
    this.x_val2.text = after ? valueWords(after) : '';
  }
}

interface Success {
  type: (typeof success)[keyof typeof success];
  totem: TotemInfo;
}

/** The pop-up after an activation or a new star. */
export class TotemSuccess extends smallPanel('Game2/Totem/TotemSuccess')<Success> {
  override initData({ type, totem }: Success): void {
    const config = totem.getConfig();
    const isStar = type === success.star;
    this.x_title.text = isStar ? T.TOTEM_STAR_DONE : T.TOTEM_ACTIVATED;
    this.x_one.visible = !isStar;
    this.x_two.visible = isStar;
    this.x_name.text = config?.name ?? '';
    this.x_name.color = Contents.nameColour(config?.quality ?? 0);
    for (const icon of [this.x_icon, this.x_icon1, this.x_icon2]) icon.skin = config?.icon ?? '';
    for (const glow of [this.x_glow, this.x_glow1, this.x_glow2]) showQualityFrame(glow, config?.quality ?? 0);
    showTotemStars(this.x_stars, totem.totemStar);
    showTotemStars(this.x_stars1, totem.totemStar - 1);
    showTotemStars(this.x_stars2, totem.totemStar);
    EuiUtil.setListData(this.x_list, TotemSuccessSxItem, isStar ? starPairs(totem) : activationPairs(totem));
    this.#showTalent(totem);
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }

  /** Shows a talent only if the new star has unlocked it. */
  #showTalent(totem: TotemInfo): void {
    // The talent in force may date from an earlier star, so it counts as new only if a preview
    // entry has both its id and the present star. At star 4 with a talent that came at star 3,
    // nothing matches and the box is hidden.
    const talent = totem.getCurrStarTalent()?.curr;
    const preview = getInstance2('TotemService').getStarPreview(totem.totemId);
    const shown = preview?.find((it) => it.lv === totem.totemStar && it.talent === talent?.id);
    this.x_talentBox.visible = shown !== undefined;
    this.x_talent.markup = shown ? talentLine(shown) : '';
  }
}
registerView('TotemSuccess', TotemSuccess);

const activationPairs = (totem: TotemInfo): Pair[] => totem.getJiHuoAttShow().map((it) => [it]);
function starPairs(totem: TotemInfo): Pair[] {
  // Called without an argument, it gives the values that the pairs use as those after the star.
  // The rows follow the order of the former list, and matching goes by id, so the two lists need
  // not be in the same order.
  const after = totem.getstarAttShow();
  return totem.getstarAttShow(totem.totemStar - 1).map((it) => [it, after.find(({ id }) => id === it.id)]);
}
