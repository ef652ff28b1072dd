import { sceneNode } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import type { ClaimState } from '../../common/claimState.ts';

export interface Milestone {
  /** The points or pieces that the award takes. */
  num: number;
  award: string;
  state(): ClaimState;
  claim(): void;
}

/** An award on a bar of points. While it can be claimed, its frame lies over the thing and takes the tap. */
export class ActivTreasureList extends sceneNode('ActivTreasure/ActivTreasureList') {
  readonly goal: Milestone;

  constructor(goal: Milestone) {
    super();
    this.goal = goal;
    this.x_numLab.text = String(goal.num);
    showAward(this.x_propRT, goal.award);
    this.x_selImg.on('tap', () => goal.claim());
  }

  refresh(): void {
    const state = this.goal.state();
    const isClaimable = state === 'claimable';
    this.x_redImg.visible = isClaimable;
    this.x_selImg.visible = isClaimable;
    this.x_numLab.color = isClaimable ? '#fff000' : '#ffffff';
    this.x_draw.visible = state === 'claimed';
  }
}
