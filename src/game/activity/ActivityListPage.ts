import { TxtContents as T } from '../../core/texts.ts';
import type { CellClass } from '../../ui/list/ABaseList.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { showTimeLeft } from './page.ts';

/** The y of the first row, without and with a row of rounds above the list. */
const LIST_TOP = { alone: 370, belowRounds: 424 } as const;

/**
 * The page that many activities share: a poster with the time that is left, and rows below it. A page that has rounds,
 * ranks or rules shows `x_btnList`, `x_rankBtn` or `x_explainBtn` itself.
 */
export class ActivityListPage extends sceneView('HeroGain/HeroGain') {
  protected showPoster(poster: string): void {
    this.x_bg.skin = poster;
    this.x_timeLab.text = T.HUODONGTIME;
    showTimeLeft(this.x_time, this.activityId);
  }

  protected showRows<Row>(rows: readonly Row[], cell: CellClass<Row>): void {
    this.setListPos();
    this.x_list.setData(rows, cell);
  }
  setListPos(): void {
    this.x_list.top = this.x_btnList.visible ? LIST_TOP.belowRounds : LIST_TOP.alone;
  }
}
