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
  getRedPoint(): boolean {
    return false;
  }
}
register('LeadActorService', LeadActorService);
takeLogin((user) => {
  getInstance('LeadActorService').title_id = user.dressTitle || 0;
});
