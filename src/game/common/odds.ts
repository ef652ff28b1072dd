import { numberFixed } from '../../core/numberFormats.ts';
import type { List } from '../../engine/List.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import { showAward } from './AwardStrip.ts';

/** The chance of a thing, or of a group of things that one picture stands for. `num` is a weight. */
export type Odds = { award: string; num: number } | { icon: string; num: number };

/** The weight of one percent. */
export const PERCENT = 100_000;
const UNPICTURED_GROUP = 'PublicImage/img_wenHao.png';

export const oddsWords = (weight: number): string => `${numberFixed(weight / PERCENT, 2)}%`;

export class OddsCell extends sceneItem('Recruit/RecruitHeroIcon')<Odds> {
  override dataChange(odds: Odds): void {
    this.x_name.text = oddsWords(odds.num);
    if ('award' in odds) showAward(this.x_icon, odds.award);
    else this.x_icon.initProp(undefined, { icon: odds.icon || UNPICTURED_GROUP });
  }
}

/**
 * Fills an `oddsList`.
 *
 *     showOdds(this.x_list, [{ award, num }, { icon, num }]);
 */
export function showOdds(list: List, odds: readonly Odds[]): void {
  EuiUtil.setListData(list, OddsCell, odds);
  list.scrollBar.value = 0;
}
