import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ArtifactDebrisService: ArtifactDebrisService;
  }
}

export interface ArtifactDebrisInfo {
  artifact_id: number;
  artifact_num: number;
}

/** Shards of relics. */
export class ArtifactDebrisService {
  debrisArr: ArtifactDebrisInfo[] = [];

  setDebrisByIdAndNum(_id: number, _by: number): void {}
  debrisCompound(_id: number, _count: number): void {}
}
register('ArtifactDebrisService', ArtifactDebrisService);
