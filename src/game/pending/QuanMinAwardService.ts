import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    QuanMinAwardService: QuanMinAwardService;
  }
}

/** Awards for what all players of a server have done. */
export class QuanMinAwardService {
  /** Announces the kinds whose feature has just opened. */
  freshBtnVisable(): void {}
  /** A privilege that counts as a purchase has run out. */
  teQuanFresh(): void {}
}
register('QuanMinAwardService', QuanMinAwardService);
