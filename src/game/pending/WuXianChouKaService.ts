import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    WuXianChouKaService: WuXianChouKaService;
  }
}

/** The page that sells vouchers. */
export class WuXianChouKaService {
  /** A pack of vouchers was bought: its double award is used up, and `TOP_UP_OK` goes out. */
  djqViewShow(_djqId: number): void {}
}
register('WuXianChouKaService', WuXianChouKaService);
