import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { warnOnce } from '../../../engine/report.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { getLeftAttLab, getRightAttLab } from '../power/attributeColumns.ts';
import type { Bonus } from '../power/attributes.ts';
import { getMaxPower } from '../service/tipData.ts';

/** The fourteen attributes in two columns. */
abstract class AttributePanel<Data> extends smallPanel('Hero/HeroAttPanel')<Data> {
  protected showColumns(attributes: Bonus): void {
    const [left, right] = [getLeftAttLab(attributes), getRightAttLab(attributes)];
    this.x_leftName.text = left.text;
    this.x_leftAtt.text = left.att;
    this.x_rightName.text = right.text;
    this.x_rightAtt.text = right.att;
  }
}

interface Whose {
  heroId: number;
  /** Shows the hero of the design tables at full growth, not the player's own. */
  isConfig: boolean;
}

export class HeroAttPanelUi extends AttributePanel<Whose> {
  override initData({ heroId, isConfig }: Whose): void {
    const row = HeroConfig.getByHeroId(heroId);
    const attributes = isConfig
      ? row && getMaxPower(row, HeroConfig.getHeroMaxLv(row.quality))
      : getInstance('HeroService').getHeroDataById(heroId);
    if (!attributes) warnOnce(`There are no attributes of hero ${heroId}`);
    this.showColumns(attributes ?? {});
  }
}
registerView('HeroAttPanelUi', HeroAttPanelUi);

/** The attributes of a hero of the past. They stand in his row as they are. */
export class HeroMemoryAttPanel extends AttributePanel<number> {
  override initData(pastId: number): void {
    this.showColumns(Table.get('pastHeroesConfig', pastId) ?? {});
  }
}
registerView('HeroMemoryAttPanel', HeroMemoryAttPanel);
