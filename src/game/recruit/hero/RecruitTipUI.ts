/*
 * Explains what a draw brings and with what odds, for one kind at a time. initData turns the
 * screen's tab into a kind; after that, a change in either row of choices runs #show. It picks the
 * pool once and gives it both to the summary lines and to the list, so the two agree. The chosen
 * race matters only while the race kind is shown.
 */
import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { Choice, TabRow } from '../../common/choice.ts';
import { costItems } from '../../common/cost.ts';
import { oddsWords, showOdds } from '../../common/odds.ts';
import type { ItemOdds } from '../draw/odds.ts';
import { type Batch, itemsFor, numberFor, ONE, TEN } from '../draw/prices.ts';
import { kindOfTab, qualityWords, RACES, type RecruitTab, recruitKind, type TabKind } from './kinds.ts';
import { LINE_QUALITIES, RecruitConfig } from './RecruitConfig.ts';

const TABS = [recruitKind.ordinary, recruitKind.friendship, recruitKind.senior, recruitKind.race] as const;
/**
 * Race has no entry: its draws bring an item instead of points, so gainWords must deal with it
 * before looking here.
 */
const pointsSettings = {
  [recruitKind.ordinary]: 'recruit_recruit_integral',
  [recruitKind.friendship]: 'friend_recruit_integral',
  [recruitKind.senior]: 'advanced_recruit_integral',
} as const;

/** What a draw brings besides its heroes. */
function gainWords(kind: TabKind, batch: Batch): string {
  if (kind !== recruitKind.race) return numberFor([pointsSettings[kind]], batch) + T.RECRUIT_TX8;
  // Only the first item is named; an award that yields none gives an empty text.
  const [mark] = costItems(itemsFor(['hero_recruit_race_award'], batch));
  return mark ? `${mark.name}*${mark.num}` : '';
}

/** The odds of the hero recruits. The pop-up opens on the tab that the recruit screen shows. */
export class RecruitTipUI extends smallPanel('Recruit/RecruitTip')<RecruitTab> {
  readonly #tabs = new TabRow<TabKind>(family(this, 'x_tab'), TABS, { onChange: () => this.#show() });
  readonly #race = new Choice<number>(
    family(this, 'x_race'),
    RACES,
    (sign, isChosen) => Object.assign(sign.getChildAt(0)!, { visible: isChosen }),
    { onChange: () => this.#show() },
  );

  override initData(tab: RecruitTab): void {
    this.#tabs.chosen = kindOfTab[tab];
    this.#show();
  }

  #show(): void {
    const kind = this.#tabs.chosen;
    const isRace = kind === recruitKind.race;
    const pool = isRace ? RecruitConfig.getRaceShowArr(this.#race.chosen) : RecruitConfig.getShowArr(kind);
    this.x_raceBox.visible = isRace;
    this.x_txLab1.text = isRace ? T.HUODEZHONGZUYINJI : T.HUODEJIFEN;
    this.x_oneLab.text = fillIn(T.RECRUIT_GAIN, [T.ZHAOMUYICI, gainWords(kind, ONE)]);
    this.x_tenLab.text = fillIn(T.RECRUIT_GAIN, [T.ZHAOMUSHICI, gainWords(kind, TEN)]);
    this.#showLines(pool);
    showOdds(this.x_list, pool);
  }
  #showLines(pool: readonly ItemOdds[]): void {
    const sums = RecruitConfig.getShowNum(pool);
    const [lines, names, odds] = [family(this, 'x_line'), family(this, 'x_quality'), family(this, 'x_odds')];
    for (const [i, quality] of LINE_QUALITIES.entries()) {
      const [words, color] = [qualityWords(quality), Contents.nameColour(quality)];
      // A quality that sums to 0 has its line hidden. Sums of 20000, 950000 and 0 show the first
      // two lines and hide the third. The index ties a sum to its line, name and odds node, so
      // getShowNum must keep the order of LINE_QUALITIES.
      lines[i]!.visible = sums[i]! > 0;
      Object.assign(names[i]!, { color, text: i ? words + T.GENERAL : fillIn(T.RECRUIT_TOP_LINE, [words]) });
      Object.assign(odds[i]!, { color, text: oddsWords(sums[i]!) });
    }
  }
}
registerView('RecruitTipUI', RecruitTipUI);
