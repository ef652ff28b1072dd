/**
 * Red dots that other areas put on a hero. Each enters its own in its `start.ts`:
 *
 *     heroRedDots.relic = (hero) => getInstance('ArtifactService').getRedPoint(hero.heroId);
 */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import type { HeroInfo } from './HeroInfo.ts';

/** In the order in which they are asked. */
const kinds = ['relic', 'story', 'equipment', 'warSouls', 'exclusiveArtifact'] as const;

export const heroRedDots: { [Kind in (typeof kinds)[number]]?: (hero: HeroInfo) => boolean } = {};

/** Whether a hero has any red dot. */
export const hasAnyRedDot = (hero: HeroInfo): boolean =>
  hero.getIsBattle() && (hero.getRedPoint() || hero.getStarScreenRed() || kinds.some((it) => heroRedDots[it]?.(hero)));

/** Makes the open screens, and the tabs of their window, ask for the red dots again. */
export function refreshRedDots(): void {
  Message.send(MsgCMD.RUSH_HERO_RED);
  getInstance('PanelControl').refreshRed();
}
