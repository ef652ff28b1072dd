/*
 * Lists the heroes of the points pool in two strips, shows the player's points against the price,
 * and starts the draw. Everything is filled once, in `initData`; points, price and permission come
 * from `RecruitService`, which also repeats the checks when the button is tapped.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { numStyle, PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import type { AwardStrip } from '../../common/AwardStrip.ts';
import type { HeroRow } from '../../hero/HeroConfig.ts';
import { pointsHindrance } from '../draw/pay.ts';
import { ONE } from '../draw/prices.ts';
import { qualityWords, recruitKind } from './kinds.ts';
import { RecruitConfig } from './RecruitConfig.ts';

const recruits = () => getInstance('RecruitService');

/** The heroes whom recruit points can bring: those of the best quality, and the others. */
export class RecruitIntegralUI extends smallPanel('Recruit/RecruitIntegral') {
  override initData(): void {
    const heroes = RecruitConfig.getHeroes(RecruitConfig.getShowArr(recruitKind.points));
    // `getHeroes` sorts by falling quality, so the best ones form the head of the list and `slice`
    // takes the rest: qualities 5, 5, 4, 3 split into 5, 5 and 4, 3.
    const best = heroes.filter(({ quality }) => quality === heroes[0]?.quality);
    const others = heroes.slice(best.length);
    this.x_bestLab.text = qualityWords(best[0]?.quality ?? 0) + T.GENERAL;
    // Named after the highest quality among the others; empty if the whole pool has one quality.
    this.x_otherLab.text = others[0] ? qualityWords(others[0].quality) + T.GENERAL : '';
    showHeroes(this.x_bestList, best);
    showHeroes(this.x_otherList, others);
    this.#showPoints();
  }
  #showPoints(): void {
    const [held, price] = [recruits().recruitIntegral, recruits().getPointsPrice()];
    this.x_num.text = `${held}/${price.points}`;
    // The colour judges the points alone, whereas the dot below also needs the VIP level.
    paintEnough(this.x_num, held >= price.points);
    this.x_lockLab.text = pointsHindrance(held, price);
    this.x_red.visible = recruits().integralRed();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_btn) return;
    // If the draw isn't allowed, `cost` is left out but `recruit` still runs, because its checks
    // tell the player what is missing.
    if (recruits().integralRed()) this.cost();
    recruits().recruit(recruitKind.points, ONE, false);
  }
}
registerView('RecruitIntegralUI', RecruitIntegralUI);

function showHeroes(strip: AwardStrip, heroes: readonly HeroRow[]): void {
  // Each hero becomes an item text of id, type and amount 1, joined by `#`, since the strip takes
  // parsed items rather than hero rows.
  const elements = heroes.map(({ id }) => `${id}:${itemType.hero}:1`).join('#');
  const records = PropParsingTools.PropParsingNotGroup(elements, numStyle.none);
  strip.showRecords(records, ({ id: heroId }) =>
    getInstance('ViewControl').addSmallPanel(makeView('HeroTips', { heroId, isConfig: true })),
  );
}
