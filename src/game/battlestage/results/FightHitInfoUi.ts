/*
 * Lists what the actors of a fight dealt, took and healed, with bars that show their share of the
 * camp's total. A tab picks a side of the screen, the roster turns it into a camp, and the list is
 * filled with that camp's units and perhaps its lead. The row base class draws from plain tallies,
 * so a subclass only has to map its own data to them.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { Contents } from '../../../ui/Contents.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { Actor } from '../../battle/core/FightActor.ts';
import type { Camp } from '../../battle/core/vocabulary.ts';
import { TabRow } from '../../common/choice.ts';
import { fillBar } from '../unit/bars.ts';
import { fightHeroSort } from './parts.ts';

const FULL = 123;

/** What one actor dealt, took and healed, and the same of its whole camp. */
export type Tallies = Record<'allAtkNum' | 'allHitNum' | 'allAddHpNum' | 'atk' | 'hit' | 'addHp', number>;

export abstract class TallyRow<Data> extends sceneItem('Win/FightHitInfoItem')<Data> {
  /**
   * Without an actor the head and name stay empty, and the colour is that of quality 1.
   */
  protected show(who: { circleIcon: string; name: string; quality: number } | null, tallies: Tallies): void {
    this.headImg.skin = who?.circleIcon ?? '';
    Object.assign(this.nameLabel, { text: who?.name ?? '', color: Contents.nameColour(who?.quality ?? 1) });
    for (const [kind, tally] of [
      ['atk', tallies.allAtkNum],
      ['hit', tallies.allHitNum],
      ['addHp', tallies.allAddHpNum],
    ] as const) {
      // The sign is dropped and the fraction cut off: -250.7 shows as 250, and the bar gets 0.25
      // if the camp's total is 1000. A total of 0 gives an empty bar instead of a division by
      // zero.
      const amount = Math.floor(Math.abs(tally));
      this[`${kind}Label`].text = amount;
      fillBar(this[`${kind}Bar`], tallies[kind] ? amount / tallies[kind] : 0, FULL);
    }
  }
}

class FightHitInfoItemUi extends TallyRow<Actor> {
  override dataChange({ data, camp, fight, allAtkNum, allHitNum, allAddHpNum }: Actor): void {
    // The actor brings its own three sums; the spread adds the camp totals atk, hit and addHp, by
    // which show divides.
    this.show(data, { allAtkNum, allHitNum, allAddHpNum, ...fight.heroManager.allHitInfo[camp] });
  }
}

/** The statistics of the last fight of a type. Summons are counted with who summoned them. */
export class FightHitInfoUi extends smallPanel('Win/FightHitInfo')<number> {
  override initData(fightType: number): void {
    const roster = getInstance('FightControl').getFightService(fightType).heroManager;
    const onChange = (side: Camp) => {
      const lead = roster.getUserOn(side);
      const units = roster.getHerosByCamp(lead.camp).filter(({ data, isGuidSummon }) => !data.isSummon || isGuidSummon);
      // The filter above has made a new array, so sorting in place leaves the source list in its
      // order. The lead comes last, and only if it has skills.
      const actors: Actor[] = [...units.sort(fightHeroSort), ...(lead.isHaveSkill() ? [lead] : [])];
      EuiUtil.setListData(this.x_list, FightHitInfoItemUi, actors);
    };
    // The tab chosen at the start is passed to onChange by hand, which fills the first list.
    onChange(new TabRow<Camp>(family(this, 'x_tab'), [0, 1], { onChange }).chosen);
  }
}
registerView('FightHitInfoUi', FightHitInfoUi);
