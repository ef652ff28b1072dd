import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { DBManager } from '../../../ui/widgets/DB.ts';

/** Presents a relic that the player has just gained: what it looks like and what it can do. */
export class ArtifactGongXi extends smallPanel('DozuzBabyGongXi/DozuzBabyGongXiUI')<number> {
  override initData(id: number): void {
    const relic = Table.get('artifactConfig', id);
    const [, skillId] = Tools.ParseData(relic?.starSkill)[0] ?? [];
    if (!relic || !skillId) {
      this.cost();
      return;
    }
    this.x_Btn.visible = false;
    this.x_name.text = relic.name;
    this.x_name.color = Contents.nameColour(relic.quality, 1);
    this.#showFigure(relic.image);
    this.#showSkill(relic, skillId);
  }
  /** If more relics were gained at once, the next one follows. */
  override removeViewHandler(): void {
    getInstance('MaterilDataManager').addArtifactPanel();
  }

  #showFigure(path: string): void {
    for (const before of [...this.x_mcBox.children]) ObjectPool.push(before);
    const figure = this.x_mcBox.addChild(DBManager.createDragonByName(path));
    figure.pos(this.x_mcBox.width / 2, this.x_mcBox.height);
    figure.play('stand');
  }
  /** If there is no such skill, the texts of the scene stay. */
  #showSkill({ skillIcon }: Readonly<Row<'artifactConfig'>>, skillId: number): void {
    const skill = Table.get('skillConfig', skillId);
    if (!skill) return;
    this.x_skillIcon.skin = skillIcon;
    this.x_skillName.text = skill.name;
    this.x_cost.text = skill.cost;
    this.x_cd.text = skill.cd;
    this.x_text.text = skill.text;
  }
}
registerView('ArtifactGongXi', ArtifactGongXi);
