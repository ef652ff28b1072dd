import { getInstance, register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { takeLogin } from '../../login/loginPushes.ts';
import type { Row } from '../../schema/types.ts';
import type { OwnLead } from '../battle/leads.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeadActorService: LeadActorService;
  }
}

/** The player's own figure. */
export class LeadActorService {
  title_id = 0;
  power = 0;
  refreshPower(): void {}
  /** What the figure wears. */
  getFashionConfig(): Readonly<Row<'leadingActorFashionConfig'>> | null {
    return Table.get('leadingActorFashionConfig', getInstance('UserDataModel').dressFashion);
  }
  /** The head of any player. */
  getHeadImage(fashionId: number, sexId: number): string {
    const fashion = Table.get('leadingActorFashionConfig', fashionId);
    return (sexId === 0 ? fashion?.girlCircleIcon : fashion?.manCircleIcon) || 'image/HeroHead/man_herocircle_1.png';
  }
  /** Takes up the talisman skills of the main line-up. */
  getMsg(): void {}
  /** Takes up those of another kind of line-up. */
  handleTalisData(_talismans: string, _kind: number): void {}
  openSyncData(_kind: number): void {}
  /** The three slots of the line-up that is shown. */
  getDressSkillData(): { talisId: number; unlock: number }[] {
    return [];
  }
  getSkillBack(): string {
    return '';
  }
  /** What it fights with in a type of fight. */
  getFightLead(_fightType: number): OwnLead {
    const { user_id: userId, petName: name, sexId, dressFashion: fashion } = getInstance('UserDataModel');
    const talisman = { talismanDamage: 0, talismanCrit: 0, talismanCritiDamage: 0, talismanEffectHit: 0 };
    return { card: { userId, name, sexId, fashion }, atk: 0, sp: 0, ...talisman, talismanSkills: [] };
  }
  getRedPoint(): boolean {
    return false;
  }
}
register('LeadActorService', LeadActorService);
takeLogin((user) => {
  getInstance('LeadActorService').title_id = user.dressTitle || 0;
});
