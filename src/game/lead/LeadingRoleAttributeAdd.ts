/*
 * Shows the bonuses that one growth system gives, in a small panel. `showBonuses` opens the panel
 * with a kind, the kind picks a provider, and the lines from that provider go through `showLines`
 * into the list, where each item formats its own amount.
 */
import { digitalConversion } from '../../core/numberFormats.ts';
import { getInstance, makeView, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { List } from '../../engine/List.ts';
import { spaced } from '../../engine/text/spaced.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../ui/views/scenes.ts';
import type { BonusLine } from './bonuses.ts';

/**
 * The numbers of `soar` and `world` are also handed to `getDengXianAllAtt`, so they can't be
 * changed here alone.
 */
export const bonusKind = { tree: 1, titles: 2, fashions: 3, soar: 4, world: 5 } as const;

/**
 * Gives back a function, so the hero is looked up when the list is filled and not while this
 * module loads. Without hero data the list is empty.
 */
const ofHero = (kind: number) => () => getInstance('HeroService').getHeroDataById()?.getDengXianAllAtt(kind) ?? [];

const providers: Readonly<Record<number, () => readonly BonusLine[]>> = {
  [bonusKind.tree]: () => getInstance('LeadingRoleService').getAllAttribute(),
  [bonusKind.titles]: () => getInstance('LeadingTitleService').getAllAtt().showArr,
  [bonusKind.fashions]: () => getInstance('FashionService').getAllAtt(),
  [bonusKind.soar]: ofHero(bonusKind.soar),
  [bonusKind.world]: ofHero(bonusKind.world),
};

/**
 * Whole numbers go through `digitalConversion`; others are rounded to two decimals, and `Number`
 * drops trailing zeros: 12.5 with the unit "%" becomes "12.50", then 12.5, then "12.5%".
 */
export const amountOf = ({ iconValue, danWei }: BonusLine): string =>
  (Number.isInteger(iconValue) ? digitalConversion(iconValue) : Number(iconValue.toFixed(2))) + danWei;

class LeadingRoleAttributeAddItem extends sceneItem('LeadingRole/LeadingRoleAttributeAddItem')<BonusLine> {
  override dataChange(line: BonusLine): void {
    this.x_icon.skin = line.icon;
    this.x_name.text = line.iconName;
    this.x_value.text = `+${amountOf(line)}`;
  }
}

/** Fills a scene's `bonusList`. */
export const showLines = (list: List, lines: readonly BonusLine[]): void =>
  EuiUtil.setListData(list, LeadingRoleAttributeAddItem, lines);

/** Lists all bonuses of one growth system. */
export class LeadingRoleAttributeAdd extends smallPanel('LeadingRole/LeadingRoleAttributeAdd')<number> {
  constructor(kind: number = bonusKind.tree) {
    super(kind);
  }
  override initData(kind: number): void {
    this.x_title.text = spaced(T.SHUXINGJIACHENG);
    this.x_list.emptyText = T.ZANWUSHUXINGJIACHENG;
    // A kind without a provider gives an empty list instead of an error.
    showLines(this.x_list, providers[kind]?.() ?? []);
  }
}
registerView('LeadingRoleAttributeAdd', LeadingRoleAttributeAdd);

export const showBonuses = (kind: number): void =>
  getInstance('ViewControl').addSmallPanel(makeView('LeadingRoleAttributeAdd', kind));
