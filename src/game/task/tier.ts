/** An award that stands at a threshold on a bar. Its layout is `tier` in `layouts/shared/`. */
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';
import type { AwardStrip } from '../common/AwardStrip.ts';
import type { ClaimState } from '../common/claimState.ts';

interface TierNodes {
  awards: AwardStrip;
  words: Label;
  frame: Node;
  dot: Node;
  stamp: Node;
}

interface Tier {
  award: string;
  words: string;
  state: ClaimState;
  claim(): void;
}

export const showAwardTip = (award: string): void => new PropParsingTools(award.split('#')[0]).addTip();

/** Draws a tier. A tap claims the award if that is possible, and otherwise shows its tip. */
export function showTier({ awards, words, frame, dot, stamp }: TierNodes, tier: Tier): void {
  awards.show(tier.award);
  words.text = tier.words;
  frame.visible = tier.state === 'claimable';
  dot.visible = frame.visible;
  stamp.visible = tier.state === 'claimed';
  onTap(frame, tier.claim);
}
