import { getInstance, register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { takeLogin } from '../../login/loginPushes.ts';
import type { Row } from '../../schema/types.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeadActorService: LeadActorService;
  }
}

/** The player's own figure. */
export class LeadActorService {
  title_id = 0;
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
  getRedPoint(): boolean {
    return false;
  }
}
register('LeadActorService', LeadActorService);
takeLogin((user) => {
  getInstance('LeadActorService').title_id = user.dressTitle || 0;
});
