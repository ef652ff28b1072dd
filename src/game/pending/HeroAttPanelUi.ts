import { getInstance, registerView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { PublicExplainPanel } from '../bag/icon/PublicExplainPanel.ts';

declare module '../../core/registry.ts' {
  interface Views {
    HeroAttPanelUi: typeof HeroAttPanelUi;
    HeroMemoryAttPanel: typeof HeroMemoryAttPanel;
  }
}

function lines(row: object | null): string {
  const entries = row ? getInstance('AttributeService').getShowArrByConfig(row) : [];
  return entries.map(({ name, val, bfh }) => `${name} ${val}${bfh}`).join('\n');
}

/** All attributes of a hero: until they have a pop-up of their own, those of his row. */
export class HeroAttPanelUi extends PublicExplainPanel {
  constructor({ heroId }: { heroId: number; isConfig: boolean }) {
    super(lines(Table.get('heroConfig', heroId)));
  }
}
/** The same of a hero of the past. */
export class HeroMemoryAttPanel extends PublicExplainPanel {
  constructor(pastId: number) {
    super(lines(Table.get('pastHeroesConfig', pastId)));
  }
}
registerView('HeroAttPanelUi', HeroAttPanelUi);
registerView('HeroMemoryAttPanel', HeroMemoryAttPanel);
