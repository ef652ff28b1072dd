import { register } from '../../core/registry.ts';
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
    return null;
  }
  getRedPoint(): boolean {
    return false;
  }
}
register('LeadActorService', LeadActorService);
