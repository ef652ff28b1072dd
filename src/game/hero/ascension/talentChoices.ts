/** Ascension skills as they look wherever they are listed. */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import type { TalentRow } from '../HeroConfig.ts';
import { type AscensionStep, ascensionStep, type SkillChoices } from './pages.ts';

/**
 * Twelve nodes: the four kinds, each numbered 1 to 3.
 */
type Slots = Pick<
  Scenes['HeroDengXian/DengXianGXSkPanel'],
  `x_${'skill' | 'skillIcon' | 'skillName' | 'xianImg'}${1 | 2 | 3}`
>;

const badgeOf = (type: AscensionStep): string =>
  `HeroDengXian/img_dengxian_${type === ascensionStep.full ? 18 : 27}.png`;

/** Shows the first three skills of a slot. */
export function showTalentChoices(view: Slots, { talentArr, type }: SkillChoices): void {
  // `as const` keeps `n` to 1, 2 or 3, so the node names built from it are checked against
  // `Slots`.
  for (const n of [1, 2, 3] as const) {
    // With two skills the third is undefined: its box is hidden, and its icon and name are
    // emptied.
    const talent = talentArr[n - 1];
    view[`x_skill${n}`].visible = talent !== undefined;
    view[`x_skillIcon${n}`].skin = talent?.icon ?? '';
    view[`x_skillName${n}`].text = talent?.name ?? '';
    view[`x_xianImg${n}`].skin = badgeOf(type);
  }
}

export interface SkillChoice {
  type: AscensionStep;
  talent: TalentRow;
}

/**
 * Fills in only what the skill itself determines; the mark and the button depend on the hero and
 * are left to `DengXianSkillItem`.
 */
export function showTalentRow(cell: Scenes['HeroDengXian/DengXianSkillItem'], { type, talent }: SkillChoice): void {
  cell.x_icon.skin = talent.icon;
  cell.x_name.text = talent.name;
  cell.x_intro.text = talent.intro;
  cell.x_xianImg.skin = badgeOf(type);
}
