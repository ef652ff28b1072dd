import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Row, UserArtifactInfo } from '../../schema/types.ts';
import type { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import type { PropParsingTools } from '../bag/items/PropParsingTools.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ArtifactService: ArtifactService;
  }
  interface Views {
    /** Puts another relic on a hero; takes the one that he wears. Without relics nobody can ask for it. */
    ArtifactChangePanel: new (
      relicId: number,
    ) => BaseSmallPanel;
  }
}

export interface ArtifactInfo {
  getArtifactId(): number;
  getConfigId(): number;
  getConfig(): Readonly<Row<'artifactConfig'>> | null;
  getLv(): number;
  getClassLv(): number;
  getIsDress(): boolean;
  getIcon(): string;
  getNameAndLv(): string;
  getPower(): number;
  getIsLock(): number;
  getLvRedPoint(): boolean;
  getClassLvRed(): boolean;
  getSatrRedPoint(): boolean;
}
export interface ClassLine {
  name: string;
  intro: string;
  introColor: string;
}

/** The relics that the player owns. */
export class ArtifactService {
  getArtifactArr(): ArtifactInfo[] {
    return [];
  }
  getArtifactInfo(_id: number): ArtifactInfo | undefined {
    return undefined;
  }
  /** Another player's relic, for its tip. */
  relicOf(_record: UserArtifactInfo): ArtifactInfo | undefined {
    return undefined;
  }
  /** There is no room for another one. */
  isMaxPackage(): boolean {
    return false;
  }
  getConfig(id: number): Readonly<Row<'artifactConfig'>> | null {
    return Table.get('artifactConfig', id);
  }
  /** What the classes of a quality bring; the last class that is reached, or -1 for all of them. */
  getClassConfigArr(_quality: number, _talentId = 0, _classLv = 0): { data: ClassLine[]; nowDataIndex: number } {
    return { data: [], nowDataIndex: 0 };
  }
  artifactLock(_relic: ArtifactInfo): void {}
  getMsg(_isForced?: boolean): void {}
  /** Every relic, in the order of the bag. */
  getChangeData(): ArtifactInfo[] {
    return [];
  }

  // Recycling: the relics that can go, and those that the player has ticked.
  getRecoverData(): ArtifactInfo[] {
    return [];
  }
  getIsRecoverById(_id: number): boolean {
    return false;
  }
  /** Ticks a relic. False when the player is asked first. */
  getRecoverIsSelect(_relic: ArtifactInfo): boolean {
    return false;
  }
  delRecoverInfo(_relic: ArtifactInfo): void {}
  removeRecover(): void {}
  /** What the ticked ones give. */
  getRecoverProp(): PropParsingTools[] {
    return [];
  }
  recoverMsg(): void {}
}
register('ArtifactService', ArtifactService);
