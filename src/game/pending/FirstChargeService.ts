import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    FirstChargeService: FirstChargeService;
  }
}

/** The gift for the first payment. */
export class FirstChargeService {
  /** Its pop-up has come by itself already. */
  isFrist = false;
  isCanOpen(_isTip = false): boolean {
    return false;
  }
  setOpenFun(): boolean {
    return false;
  }
  /** It is still offered. */
  isOpen(): boolean {
    return false;
  }
  /** A reward of the second tier can be claimed. */
  getRed2(): boolean {
    return false;
  }
  getMsg(_isShow = false): void {}
  /** Offers it after a lost fight. */
  loseShow(): void {}
  /** Offers it after a checkpoint, if that is due. */
  openShowByLevel(): void {}
}
register('FirstChargeService', FirstChargeService);
