/** What a relic and an exclusive artifact are to their hero: a share of his power, and a slot on his screen. */
import { getInstance, makeView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import type { Share } from '../hero/power/shares.ts';
import type { SlotLook } from '../hero/screen/slots.ts';
import type { ArtifactInfo } from './ArtifactInfo.ts';
import { isExclusiveOpen } from './exclusive/ExclusiveArtifactService.ts';
import { reachedEffects } from './exclusive/effects.ts';
import { multipliersAmong } from './talents.ts';

const relicOf = (hero: HeroInfo): ArtifactInfo | undefined =>
  getInstance('ArtifactService').getArtifactInfo(hero.getArtifact());

/** What a relic adds to its hero. His own talents, too, can multiply its attributes. */
export function relicShare(hero: HeroInfo): Share | undefined {
  const relic = relicOf(hero);
  if (!relic) return undefined;
  const multipliers = multipliersAmong([...relic.talentIds, ...hero.talentArr]);
  const flat = [relic, ...multipliers.map((it) => relic.getTalent4Power(it))];
  return { flat, talents: relic.talentIds, skills: relic.skill ? [relic.skill.id] : [] };
}

export const exclusiveShare = (hero: HeroInfo): Share => ({
  flat: [hero.getExclusiveArtifactNowLvInfo()],
  talents: reachedEffects(hero).map(({ id }) => id),
});

export function relicLook(hero: HeroInfo): SlotLook | undefined {
  if (!getInstance('ArtifactViewControl').isCanOpen()) return undefined;
  const relic = relicOf(hero);
  if (!relic) return { name: T.ARTIFACT_LAB10 };
  return {
    name: relic.getNameAndLv(false),
    quality: relic.getQuailty(),
    skeleton: relic.getImage(),
    level: relic.getLv(),
    stars: relic.getStarLv(),
  };
}

export function exclusiveLook(hero: HeroInfo): SlotLook | undefined {
  const artifact = hero.getExclusiveArtifact();
  if (!artifact || !isExclusiveOpen()) return undefined;
  const level = hero.getBelongEquipLv();
  return { name: artifact.name, quality: artifact.quality, skeleton: artifact.image, level, isLocked: level < 0 };
}

/** Opens the tip of a hero's relic, or the list from which he gets one. */
export function openRelicOf(hero: HeroInfo): void {
  const artifactId = hero.getArtifact();
  getInstance('ViewControl').addSmallPanel(
    artifactId
      ? makeView('ArtifactTips', { artifactId, isConfig: false, type: 3 })
      : makeView('ArtifactChangePanel', 0),
  );
}
