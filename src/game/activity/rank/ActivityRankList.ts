/*
 * Draws one line below first place from a standing and the rules of its race, with substitutes
 * where the race has no rules.
 */
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityRankListBaseItem } from '../../../ui/cells.ts';
import { faceOf, showFace } from './looks.ts';
import { entryCondition, type RaceType, type Standing } from './standings.ts';

interface Place {
  standing: Standing;
  type: RaceType | null;
}

const MOST_AWARDS = 4;

/** A place in a race, who holds it, and what it wins. */
export class ActivityRankList extends ActivityRankListBaseItem<Place> {
  override dataChange({ standing: { rank, racer, rankData, bracket }, type }: Place): void {
    // An empty condition stays empty through the &&, so the line then ends after the rank, without
    // a pair of empty brackets.
    const need = entryCondition(bracket, type);
    this.x_lab.text = T.DI + rank + T.MING + (need && ` (${need})`);
    this.x_name.text = faceOf(racer).name;
    this.x_integralLab.text = type?.text1 ?? T.CHALLENGETRIAL_LAB7;
    this.x_integralNum.text = rankData;
    this.x_award.show(bracket?.award, { most: MOST_AWARDS });
    showFace(this.x_headRunTime, racer);
  }
}
