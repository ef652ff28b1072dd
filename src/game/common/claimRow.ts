import { TxtContents as T } from '../../core/texts.ts';
import type { Button } from '../../engine/Button.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import type { ButtonColor } from '../../ui/buttonLook.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { Tools } from '../../ui/Tools.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { paintButton } from '../../ui/tools/paintButton.ts';
import { paintEnough } from '../../ui/tools/paintEnough.ts';
import type { AwardStrip } from './AwardStrip.ts';
import type { ClaimState } from './claimState.ts';

export interface ClaimButtonNodes {
  button: Button;
  dot: Node;
  stamp: Node;
}
export interface ClaimNodes extends ClaimButtonNodes {
  title: Label;
  progress: Label;
  awards: AwardStrip;
}

export interface ClaimAction {
  state: ClaimState;
  claim(): void;
  /** Leads to where the player can get further. Without it the button of an unreached row is grey. */
  go?: (() => void) | undefined;
  /** The button of an unreached row says this instead of the usual words. */
  words?: string;
  /** Lets the grey button answer too, with what is missing. */
  explain?: (() => void) | undefined;
}
export interface Claim extends ClaimAction {
  title: string;
  award: string;
  progress?: readonly [have: number, need: number];
}

/**
 * Draws a `claimRow` and answers its button.
 *
 *     showClaim(this.claim, {
 *       title: row.name,
 *       award: row.award,
 *       progress: [have, need],
 *       state: claimState(reached, claimed),
 *       claim: () => fund.drawAward(row),
 *     });
 */
export function showClaim(nodes: ClaimNodes, claim: Claim): void {
  nodes.title.text = claim.title;
  nodes.awards.show(claim.award);
  showProgress(nodes.progress, claim.progress);
  showClaimButton(nodes, claim);
}

/** Only the button, its dot and the stamp: for rows of another shape, with `claimEnd`. */
export function showClaimButton({ button, dot, stamp }: ClaimButtonNodes, action: ClaimAction): void {
  const { state } = action;
  const { color, words, act } = buttonOf(action);
  stamp.visible = state === 'claimed';
  dot.visible = state === 'claimable';
  button.visible = state !== 'claimed';
  button.label = words;
  button.mouseEnabled = act !== undefined;
  paintButton(button, color);
  onTap(button, act);
}

function buttonOf({ state, claim, go, words, explain }: ClaimAction): {
  color: ButtonColor;
  words: string;
  act?: () => void;
} {
  if (state === 'claimable') return { color: 'yellow', words: T.LINGQU, act: claim };
  if (go) return { color: 'blue', words: words ?? T.QIANWANG, act: go };
  return { color: 'grey', words: words ?? T.WEIDACHEGN, ...(explain && { act: explain }) };
}

function showProgress(label: Label, progress: Claim['progress']): void {
  label.visible = progress !== undefined;
  if (!progress) return;
  const [have, need] = progress;
  label.text = fillIn(T.CLAIM_PROGRESS, [Tools.digitalConversion(have), Tools.digitalConversion(need)]);
  paintEnough(label, have >= need);
}
