/*
 * Shows the leader of a ranking race in a banner that folds against the screen's right edge.
 * Whether it is folded is kept as `isClose` in ActivityRankService, not here, so position and
 * arrow are always derived from that flag. `initRankShow` prepares the hidden panel, and `upDate`
 * then fills and shows it.
 */
import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import type { FirstPlace } from '../../activity/rank/ActivityRankService.ts';
import type { Bars } from './layout.ts';

/** The banner folded out and folded away. Either way it ends at the screen's right edge. */
const places = { open: { x: 571, width: 149 }, closed: { x: 700, width: 20 } } as const;
const FOLD_MS = 500;

/** Who leads the ranking race at the moment. */
export class FirstPlaceBanner {
  readonly #ui: Bars;
  /** The player whose head is shown. */
  nowDisplay: FirstPlace | undefined;

  constructor(ui: Bars) {
    this.#ui = ui;
  }

  initRankShow(): void {
    const ui = this.#ui;
    ui.x_rankTitle.text = '';
    ui.x_firstName.text = T.ARENA_LAB3;
    ui.x_firstLab.text = T.FIRST_PLACE;
    ui.x_firstTime.text = '00:00:01';
    // Folding only narrows the panel, so clipping is what hides the contents beyond its width.
    ui.x_rankPanel.clipped = true;
    ui.x_rankPanel.visible = false;
    this.correctPos();
  }

  /**
   * Puts the banner at its resting place at once, ending any fold under way. It also runs when a
   * fold has finished.
   */
  correctPos(): void {
    const { x_rankPanel, x_openRank } = this.#ui;
    const { isClose } = getInstance('ActivityRankService');
    TweenManager.removeByTarget(x_rankPanel);
    Object.assign(x_rankPanel, isClose ? places.closed : places.open);
    x_openRank.scaleX = isClose ? -1 : 1;
  }
  /** Folds the banner away or out. */
  closeFirstPanel(): void {
    const { x_rankPanel, x_openRank } = this.#ui;
    const race = getInstance('ActivityRankService');
    // The flag flips before the tween starts, so a tap in mid-fold turns the banner round from
    // where it is.
    race.isClose = !race.isClose;
    x_openRank.scaleX = race.isClose ? -1 : 1;
    TweenManager.removeByTarget(x_rankPanel);
    TweenManager.get(x_rankPanel)
      .to(race.isClose ? places.closed : places.open, FOLD_MS)
      .call(this.correctPos, this);
  }

  upDate(): void {
    const ui = this.#ui;
    const first = getInstance('ActivityRankService').getFirstData();
    // The banner shows only along with the mail button, even if there is a leader.
    ui.x_rankPanel.visible = first !== null && ui.mailBtn.visible;
    if (!first || !ui.mailBtn.visible) return;
    ui.x_rankTitle.text = first.rankName;
    ui.x_firstName.text = first.name;
    ui.x_firstTime.text = activityTime(first.overTime);
    // The head is set up anew only when it differs, whereas name and time are written on every
    // update.
    if (!isSameHead(first, this.nowDisplay)) {
      ui.x_rankHead.initHead(first.headImg, first.frameId, undefined, undefined, undefined, first.headImg1);
    }
    this.nowDisplay = first;
  }
}

/**
 * With no head shown yet, `other` is undefined and `activityId` differs, so the first leader is
 * drawn.
 */
const isSameHead = (one: FirstPlace, other: FirstPlace | undefined): boolean =>
  (['activityId', 'headImg', 'frameId', 'headImg1'] as const).every((key) => one[key] === other?.[key]);
