/** What the pop-ups of exclusive artifacts show alike. */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import type { RichText } from '../../../engine/RichText.ts';
import type { ScrollPanel } from '../../../engine/ScrollPanel.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { showQualityFrame } from '../../../ui/tools/nodes.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { DB, DBCMD } from '../../../ui/widgets/DB.ts';
import type { Change } from '../../common/attributeChange.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { ExclusiveLevel } from './ExclusiveArtifactService.ts';
import { colourOf, type Effect, effectState, effectText, wordsOf } from './effects.ts';

/** All exclusive artifacts shine alike. */
const GLOW_QUALITY = 5;
const WITH_LINE_BREAKS = 4;

/** Shows the picture of a hero's artifact, and its name with a level. */
export function showArtifact(nodes: { icon: Image; glow: Node; name: Label }, hero: HeroInfo, lv: number): void {
  // The defaults let a hero without an artifact pass: he gets an empty picture and name, and the
  // name colour of quality 0.
  const { icon = '', name = '', quality = 0 } = hero.getExclusiveArtifact() ?? {};
  nodes.icon.skin = icon;
  // Level 0 (activated) and -1 (not activated) both show the bare name; from 1 on it reads like
  // name+1.
  Object.assign(nodes.name, { text: lv > 0 ? `${name}+${lv}` : name, color: Contents.nameColour(quality) });
  // The frame is added as a child, so a second call for the same nodes must not stack another on
  // top.
  if (!nodes.glow.numChildren) showQualityFrame(nodes.glow, GLOW_QUALITY);
}

/**
 * Asks only for the two nodes it fills, so any pop-up that has both can use it. The effects become
 * one text with a colour per line, not a list of items.
 */
export function showEffects(
  view: { x_effects: RichText; x_effectPanel: ScrollPanel },
  effects: readonly Effect[],
): void {
  view.x_effectPanel.vScrollBar.visible = false;
  view.x_effects.markup = getHtmlText(effectText(effects), false, WITH_LINE_BREAKS);
}

/** The skeleton in a box plays an action once, and then stands again. */
export function playOnce(box: Node, action: string): void {
  const [figure] = box.children;
  // A box that is still empty, or whose first child is no skeleton, is left alone.
  if (!(figure instanceof DB)) return;
  // Set before the action starts, so that its end cannot be missed. The handler removes itself
  // first; otherwise the end of the standing action could call it again.
  figure.setCompleteHandler(() => {
    figure.setCompleteHandler(undefined);
    figure.play(DBCMD.STAND);
  });
  figure.play(action, false, true);
}

/** The attributes of a level. Each also has its value at the `next` level, if there is one. */
export function attributesOf(level: ExclusiveLevel | null | undefined, next?: ExclusiveLevel | null): Change[] {
  const entriesOf = (row: typeof level) => (row ? getInstance('AttributeService').getShowArrByConfig(row) : []);
  const later = entriesOf(next);
  return entriesOf(level).map(({ id, name, icon, val, bfh }) => {
    return { name, icon, unit: bfh, now: val, next: later.find((it) => it.id === id)?.val };
  });
}

export class ExclusiveArtifactAddItem extends sceneItem('ExclusiveArtifact/ExclusiveArtifactAddItem')<Change> {
  override dataChange({ icon = '', name, now, unit = '' }: Change): void {
    this.x_icon.skin = icon;
    this.x_name.text = name;
    this.x_value.text = `+${now}${unit}`;
  }
}

export class ExclusiveArtifactBasicList extends sceneItem('ExclusiveArtifact/ExclusiveArtifactBasicList')<Change> {
  /**
   * A missing next value counts as the present one, so that no gain is written.
   */
  override dataChange({ name, now, next = now, unit = '' }: Change): void {
    this.x_name.text = name;
    this.x_value.text = now + unit;
    // Rounding hides the noise of binary fractions: 1.3 - 1.1 gives 0.19999999999999996, which
    // toFixed turns into 0.20 and Number into 0.2.
    this.x_gain.text = next > now ? `(${T.SHENGJI}+${Number((next - now).toFixed(2))}${unit})` : '';
  }
}

export class ExclusiveArtifactBuildBasicList extends sceneItem(
  'ExclusiveArtifact/ExclusiveArtifactBuildBasicList',
)<Change> {
  override dataChange({ icon = '', name, now, next, unit = '' }: Change): void {
    // A value with a unit is written as it is, such as +5%, while a plain one goes through the
    // conversion for large numbers.
    const written = (value: number): string => `+${unit ? value + unit : Tools.digitalConversion(value, true)}`;
    this.x_icon.skin = icon;
    this.x_name.text = name;
    this.x_value.text = written(now);
    // Compared with undefined, so that a next value of 0 is still written as a number.
    this.x_next.text = next === undefined ? 'MAX' : written(next);
  }
}

export class ExclusiveArtifactBuildList extends sceneItem('ExclusiveArtifact/ExclusiveArtifactBuildList')<Effect> {
  override dataChange(effect: Effect): void {
    // Only an effect marked as just reached is centred. Its colour is the same green as that of
    // the reached ones, since colourOf sets apart only the locked.
    const align = effect.type === effectState.justReached ? 'center' : 'left';
    Object.assign(this.x_text, { text: wordsOf(effect), color: colourOf(effect), align });
  }
}
