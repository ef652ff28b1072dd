import { registerView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { PublicExplainPanel } from '../bag/icon/PublicExplainPanel.ts';

declare module '../../core/registry.ts' {
  interface Views {
    HeroTalentTips: typeof HeroTalentTips;
  }
}

interface Talents {
  heroId: number;
  isMax: boolean;
  isConfig: boolean;
}

/** The talents of a hero: until they have a tip of their own, their names and texts. */
export class HeroTalentTips extends PublicExplainPanel {
  constructor({ heroId }: Talents) {
    const steps = Table.get('heroConfig', heroId)?.progressTalent.split('#') ?? [];
    const talents = steps.flatMap((step) => Table.get('talentConfig', Number(step.split(':')[1])) ?? []);
    super(talents.map(({ name, intro }) => `${name}\n${intro}`).join('\n\n'));
  }
}
registerView('HeroTalentTips', HeroTalentTips);
