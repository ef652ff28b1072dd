import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { type Feature, type Lock, lockOf, serverDay } from '../OpenService.ts';

/** A feature that the player can look forward to. */
export interface Preview {
  feature: Feature;
  /** What the feature needs, how far the player has come, and how he gets further. */
  condition: string;
  progress: string;
  reminder: string;
}

const checkpointName = (id: number): string => Table.get('checkpointConfig', id)?.name ?? '';

const describe: Record<Lock['kind'], (feature: Feature) => Omit<Preview, 'feature'>> = {
  level: ({ lv }) => ({
    condition: T.PREVIEW_NEEDS_LEVEL.replace('{0}', String(lv)),
    progress: getInstance('UserDataModel').userLv + T.JI,
    reminder: T.PREVIEW_LEVEL,
  }),
  checkpoint: ({ checkpointId }) => ({
    condition: T.PREVIEW_NEEDS_CHECKPOINT.replace('{0}', checkpointName(checkpointId)),
    progress: checkpointName(getInstance('AdService').level),
    reminder: T.PREVIEW_CHECKPOINT,
  }),
  day: ({ day }) => ({
    condition: T.PREVIEW_NEEDS_DAY.replace('{0}', String(day)),
    progress: T.PREVIEW_NOW.replace('{0}', String(serverDay())),
    reminder: T.PREVIEW_DAY,
  }),
};

/** The features that are still to come. */
export class FeatureforetellService {
  /** All features that are still locked, in the order in which they open. */
  getOpenArr(): Preview[] {
    const shown = Table.findArrByObj('systemOpenConfig', { isShow: 1 }).toSorted((a, b) => a.sequence - b.sequence);
    return shown.flatMap((feature) => {
      const lock = lockOf(feature);
      return lock ? [{ feature, ...describe[lock.kind](feature) }] : [];
    });
  }
  getNextOpenInfo(): { icon: string; txt: string } {
    const [next] = this.getOpenArr();
    return { icon: next?.feature.openIcon ?? '', txt: (next && lockOf(next.feature)?.text) ?? '' };
  }
  open(): void {
    getInstance('ViewControl').addSmallPanel(makeView('FeatureforetellUi'));
  }
}
register('FeatureforetellService', FeatureforetellService);
