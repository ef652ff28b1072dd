import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { type Feature, type Lock, lockOf, serverDay } from '../OpenService.ts';

declare module '../../../core/registry.ts' {
  interface Instances {
    FeatureforetellService: FeatureforetellService;
  }
}

/** A feature that the player can look forward to. */
export interface Preview {
  feature: Feature;
  /** What it needs, how far the player is, and how to get there. */
  condition: string;
  progress: string;
  reminder: string;
}

const describe: Record<Lock['kind'], () => Pick<Preview, 'progress' | 'reminder'>> = {
  level: () => ({ progress: getInstance('UserDataModel').userLv + T.JI, reminder: T.PREVIEW_LEVEL }),
  checkpoint: () => ({
    progress: Table.get('checkpointConfig', getInstance('AdService').level)?.name ?? '',
    reminder: T.PREVIEW_CHECKPOINT,
  }),
  day: () => ({ progress: T.PREVIEW_NOW.replace('{0}', String(serverDay())), reminder: T.PREVIEW_DAY }),
};

/** The features that are still to come. */
export class FeatureforetellService {
  /** In the order in which they open. */
  getOpenArr(): Preview[] {
    const shown = Table.findArrByObj('systemOpenConfig', { isShow: 1 }).sort((a, b) => a.sequence - b.sequence);
    return shown.flatMap((feature) => {
      const lock = lockOf(feature);
      return lock ? [{ feature, condition: lock.text, ...describe[lock.kind]() }] : [];
    });
  }
  getNextOpenInfo(): { icon: string; txt: string } {
    const [next] = this.getOpenArr();
    return { icon: next?.feature.openIcon ?? '', txt: next?.condition ?? '' };
  }
  open(): void {
    getInstance('ViewControl').addSmallPanel(makeView('FeatureforetellUi'));
  }
}
register('FeatureforetellService', FeatureforetellService);
