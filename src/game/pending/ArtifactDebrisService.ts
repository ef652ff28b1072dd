import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ArtifactDebrisService: ArtifactDebrisService;
  }
}

export interface ArtifactDebrisInfo {
  artifact_id: number;
  artifact_num: number;
  /** Whether the stack makes a relic. */
  getRedPoint(): boolean;
}

/** Shards of relics. */
export class ArtifactDebrisService {
  debrisArr: ArtifactDebrisInfo[] = [];

  setDebrisByIdAndNum(_id: number, _by: number): void {}
  debrisCompound(_id: number, _count: number): void {}
  getComRed(): boolean {
    return false;
  }
  /** Makes all that can be made. */
  debrisCompoundMany(): void {}
}
register('ArtifactDebrisService', ArtifactDebrisService);
