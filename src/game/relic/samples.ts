/*
 * Supplies the argument with which each relic view is opened in tests. The entries are functions,
 * so the bag and the heroes are read only when a view asks.
 */
import { getInstance, makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import type { ArtifactInfo } from './ArtifactInfo.ts';

/**
 * Takes the first relic, so the bag must hold at least one.
 */
const relic = (): ArtifactInfo => getInstance('ArtifactService').infoArr[0]!;
const owner = (): HeroInfo => getInstance('ExclusiveArtifactService').getIsActionExclusiveArtifact()[0]!;

/** What the views of relics are opened with in tests. */
export const samples: Samples = {
  ArtifactAutoUpPanel: relic,
  ArtifactChangePanel: () => relic().id,
  ArtifactSignTip: () => makeView('ArtifactSignTip', relic()),
  ExclusiveArtifact: owner,
  ExclusiveArtifactBuild: owner,
  ExclusiveArtifactRecover: owner,
  ExclusiveArtifactSuccess: owner,
  ExclusiveArtifactTip: owner,
};
