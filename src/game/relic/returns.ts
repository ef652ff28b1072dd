/** What relics give back. */

import { isGiven } from '../../core/parse.ts';
import type { ArtifactInfo } from './ArtifactInfo.ts';

/** What a relic's levels, stars and classes have cost, as an award. A rebirth gives it back. */
export function trainingReturns(relic: ArtifactInfo): string {
  const kind = relic.getConfig();
  const stage = relic.getClassLvConfig();
  const copies = (count = 0): string => (kind && count ? `${kind.starCost}:${count}` : '');
  return [
    relic.getLvConfig()?.recover,
    copies(relic.getStarConfig()?.recover),
    copies(stage?.recover),
    stage?.recoverProp,
  ]
    .filter(isGiven)
    .join('#');
}

/** What recycling returns: all training, and the worth of the relics themselves. */
export const recyclingReturns = (relics: readonly ArtifactInfo[]): string =>
  relics
    .flatMap((relic) => [relic.getConfig()?.recover, trainingReturns(relic)])
    .filter(isGiven)
    .join('#');
