/*
 * Lists the odds of one summon under tabs for those that publish any. Opening the pop-up and
 * choosing a tab both run #show(), which redraws tabs, heading, text and list for the given kind.
 * Collectible kinds explain the points they earn, and the rest show a fixed rule text.
 */
import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showOdds } from '../../common/odds.ts';
import { showTabs } from '../../common/tabList.ts';
import { type Batch, numberFor, ONE, TEN } from '../draw/prices.ts';
import { type CollectibleKind, collectibles, isCollectible, openSummons, type SummonKind, summonOf } from './kinds.ts';
import { buttonWords, titleOf } from './looks.ts';

const pointsWords = (kind: CollectibleKind, batch: Batch): string =>
  fillIn(T.RECRUIT_GAIN, [buttonWords(kind, batch), numberFor(collectibles[kind].earned, batch) + T.RECRUIT_TX8]);

/** The odds of the summons, and the points that they earn. */
export class RecruitMountTipUI extends smallPanel('RecruitMount/RecruitMountTip')<SummonKind> {
  override initData(kind: SummonKind): void {
    this.#show(kind);
  }

  #show(kind: SummonKind): void {
    // getShowArr is only tested for here, not called: a summon without that method gets no tab.
    const published = openSummons().filter((it) => summonOf(it).getShowArr);
    showTabs(this.x_panel, published, { open: kind, words: titleOf, onChange: (it) => this.#show(it) });
    this.x_txLab1.text = isCollectible(kind) ? T.HUODEJIFEN : T.GUIZESHUOMING;
    this.x_tips.text = isCollectible(kind) ? `${pointsWords(kind, ONE)}\n${pointsWords(kind, TEN)}` : T.NITIANZHANHUN5;
    // A kind without published odds can still be passed in, and then gets an empty list.
    showOdds(this.x_list, summonOf(kind).getShowArr?.() ?? []);
  }
}
registerView('RecruitMountTipUI', RecruitMountTipUI);
