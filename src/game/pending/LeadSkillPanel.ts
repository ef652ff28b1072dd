import { registerView } from '../../core/registry.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';

declare module '../../core/registry.ts' {
  interface Views {
    LeadSkillPanel: typeof LeadSkillPanel;
  }
}

/** The choice of the talisman skills of a kind of line-up. */
export class LeadSkillPanel extends BaseSmallPanel {
  constructor(_kind: number) {
    super('');
  }
  override openHandler(): void {
    this.destroy();
  }
}
registerView('LeadSkillPanel', LeadSkillPanel);
