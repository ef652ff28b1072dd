import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { ArtifactInfo } from '../../relic/ArtifactInfo.ts';
import type { RelicRow } from '../../relic/tables.ts';

/** The codex of relics. */
export class ArtifactAtlasService {
  /** All relics that there are, the best first. */
  readonly rows: readonly RelicRow[] = Table.getAll('artifactConfig').toSorted((a, b) => b.quality - a.quality);
  /** The relic that the player looks at. */
  artifact: RelicRow | undefined = this.rows[0];

  select(row: RelicRow): void {
    this.artifact = row;
    Message.send(MsgCMD.ARTIATLAS_SELECT);
  }

  /** The first of the player's relics of this kind. */
  getAritfact(configId: number): ArtifactInfo | null {
    const relics = getInstance('ArtifactService').getArtifactArr();
    return relics.find((relic) => relic.getConfigId() === configId) ?? null;
  }
}
register('ArtifactAtlasService', ArtifactAtlasService);
