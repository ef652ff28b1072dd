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

declare module '../../../core/registry.ts' {
  interface Views {
    FightHitInfoUi: typeof FightHitInfoUi;
  }
}

const FULL = 123;

/** What one actor dealt, took and healed, each as a share of its camp's. */
class FightHitInfoItemUi extends sceneItem('Win/FightHitInfoItem')<Actor> {
  override dataChange({ data, camp, fight, allAtkNum, allHitNum, allAddHpNum }: Actor): void {
    const totals = fight.heroManager.allHitInfo[camp];
    this.headImg.skin = data.circleIcon;
    Object.assign(this.nameLabel, { text: data.name, color: Contents.nameColour(data.quality) });
    for (const [kind, tally] of [
      ['atk', allAtkNum],
      ['hit', allHitNum],
      ['addHp', allAddHpNum],
    ] as const) {
      const amount = Math.floor(Math.abs(tally));
      this[`${kind}Label`].text = amount;
      fillBar(this[`${kind}Bar`], amount / totals[kind], FULL);
    }
  }
}

/** The statistics of the last fight of a type. Summons are counted with who summoned them. */
export class FightHitInfoUi extends smallPanel('Win/FightHitInfo')<number> {
  override initData(fightType: number): void {
    const roster = getInstance('FightControl').getFightService(fightType).heroManager;
    const onChange = (camp: Camp) => {
      const units = roster.getHerosByCamp(camp).filter(({ data, isGuidSummon }) => !data.isSummon || isGuidSummon);
      const lead = roster.getUserByCamp(camp);
      const actors: Actor[] = [...units.sort(fightHeroSort), ...(lead.isHaveSkill() ? [lead] : [])];
      EuiUtil.setListData(this.x_list, FightHitInfoItemUi, actors);
    };
    onChange(new TabRow<Camp>(family(this, 'x_tab'), [0, 1], { onChange }).chosen);
  }
}
registerView('FightHitInfoUi', FightHitInfoUi);
