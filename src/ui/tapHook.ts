import { getGameObj } from '../core/registry.ts';
import { FrameAnimation } from '../engine/FrameAnimation.ts';
import { Label } from '../engine/Label.ts';
import type { Node, Touch } from '../engine/Node.ts';
import { RichText } from '../engine/RichText.ts';
import { SkeletonAnimation } from '../engine/SkeletonAnimation.ts';
import { Stage } from '../engine/Stage.ts';
import { BtnScript } from './BtnScript.ts';
import { Sound } from './Sound.ts';
import { stage } from './stage.ts';
import { Tools } from './Tools.ts';
import { watchTaps } from './tapRule.ts';

/** From the corner of the tap effect to its middle. */
const EFFECT_MIDDLE = { x: 149, y: 147 } as const;
/** Plain nodes up to this size sound like a button. */
const LARGEST_BUTTON = 360;

/** Kinds that never sound like a button. */
const SILENT = [FrameAnimation, Stage, SkeletonAnimation, RichText, Label] as const;

export function isCanSound(node: Node): boolean {
  const kind = SILENT.find((type) => node instanceof type);
  if (kind) console.log(kind.name, node);
  return !kind;
}

/** The story guide, once the game's own package is there. */
interface StoryGuide {
  changeStageByClick?(node: Node): void;
}

/** Shows the tap effect, and plays the button's sound for small nodes that aren't buttons. */
export function btnScriptTouchCall({ target, stageX, stageY }: Touch): void {
  (getGameObj('PlotGuideService') as StoryGuide | undefined)?.changeStageByClick?.(target);
  BtnScript.nowTouchDownBtn?.mouseUp();
  const effect = BtnScript.getAni();
  effect.pos(stageX - EFFECT_MIDDLE.x - stage.x / stage.scaleX, stageY - EFFECT_MIDDLE.y - stage.y / stage.scaleY);
  stage.addChild(effect);
  effect.play(0, false);
  const small = target.width < LARGEST_BUTTON && target.height < LARGEST_BUTTON;
  if (!target.getComponent(BtnScript) && isCanSound(target) && small) Sound.playEffect(Sound.BTN);
  Tools.refreshGuide();
}

/** Called once, when the game starts. */
export function hookTaps(): void {
  watchTaps();
  stage.on('tap', btnScriptTouchCall);
  // A button is also let go when the touch can't become a tap any more, because a list has begun to scroll.
  stage.on('release', () => BtnScript.nowTouchDownBtn?.mouseUp());
  stage.on('move', () => {
    if (!stage.mayTap) BtnScript.nowTouchDownBtn?.mouseUp();
  });
}
