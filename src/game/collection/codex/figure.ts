import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import type { Node } from '../../../engine/Node.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';

const FADE_MS = 200;

/** Puts a figure into a box. If it has to be loaded first, an outline stands there until it fades in. */
export function showFigure(box: Node, outline: Node, path: string): void {
  const figure = showSkeleton(box, path);
  outline.visible = figure !== undefined && !figure.mc;
  if (!outline.visible) return;
  figure?.addLoadHandler(() => {
    outline.visible = false;
    figure.alpha = 0;
    TweenManager.get(figure).to({ alpha: 1 }, FADE_MS);
  }, box);
}

export const starIconOf = (heroId: number): string =>
  getInstance('HeroService').getHeroDataById1(heroId)?.getStarIcon() ?? 'image/HeroStarts/herostarts0.png';
