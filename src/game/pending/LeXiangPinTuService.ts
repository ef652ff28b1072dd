import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeXiangPinTuService: LeXiangPinTuService;
  }
}

/** The jigsaw activity. */
export class LeXiangPinTuService {
  /** Counts for its tasks: 21 is race recruits, 11 the merchant's goods. */
  setTsakSpeed(_type: number, _count: number): void {}
}
register('LeXiangPinTuService', LeXiangPinTuService);
