/*
 * Reads one stack of fragments as relic fragments: the stack's `id` doubles as the key of the
 * config row, and the red point shows once the stack suffices for at least one relic.
 */
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';
import { FragmentStack } from '../common/fragments.ts';

/** The fragments of one kind of relic. */
export class ArtifactDebrisInfo extends FragmentStack<Row<'artifactDebrisConfig'>> {
  get artifact_id(): number {
    return this.id;
  }
  get artifact_num(): number {
    return this.num;
  }
  get config(): Readonly<Row<'artifactDebrisConfig'>> | null {
    return Table.get('artifactDebrisConfig', this.id);
  }
  getRedPoint(): boolean {
    return this.makes > 0;
  }
}
