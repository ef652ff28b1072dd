/** What stands above a unit's head. Its origin is the middle of the bar's upper edge. */
import type { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import type { Bars } from '../../battle/core/entries.ts';
import type { FightBuffInfo } from '../../battle/core/FightBuffInfo.ts';
import type { FightHeroInfo } from '../../battle/core/FightHeroInfo.ts';
import { pacedAnew, stopTweens } from '../field/paced.ts';
import { SIDE_COLOURS } from '../field/places.ts';
import { statesOf } from './states.ts';

export interface UnitBar extends Node {
  refreshHp(bars: Bars, maxHp: number): void;
  showStates(layers: readonly FightBuffInfo[]): void;
  release(): void;
}

/** The nodes that both kinds of bar have. */
type Nodes = Pick<FightHeroBarUi, 'hpBar' | 'effectBar' | 'hdBar' | 'hdBar1' | 'jinGuHd' | 'x_states'>;

const TRAIL = { waitMs: 200, ms: 233 } as const;
/** A fill that shows anything is at least as wide as its round ends. */
const LEAST = 6;

export function fillBar(fill: Image, share: number, full: number): void {
  fill.visible = share > 0;
  fill.width = Math.max(Math.min(share, 1) * full, LEAST);
}

/** The trail stays behind a loss for a moment, and then follows. */
export function fillWithTrail(fill: Image, trail: Image, share: number, full: number): void {
  fillBar(fill, share, full);
  if (trail.width <= fill.width) Object.assign(trail, { width: fill.width, visible: fill.visible });
  pacedAnew(trail).wait(TRAIL.waitMs).to({ width: fill.width, visible: fill.visible }, TRAIL.ms);
}

function refreshHp(nodes: Nodes, { hp, hd, hdPercent, jinGuHd }: Bars, maxHp: number, full: number): void {
  fillWithTrail(nodes.hpBar, nodes.effectBar, hp / maxHp, full);
  fillBar(nodes.hdBar, hd / maxHp, full);
  fillBar(nodes.hdBar1, (hd + hdPercent) / maxHp, full);
  fillBar(nodes.jinGuHd, jinGuHd / maxHp, full);
}

/** The signs of the newest buffs that will end. */
function showStates({ x_states }: Nodes, layers: readonly FightBuffInfo[]): void {
  const states = statesOf(layers)
    .filter(({ lasts }) => !lasts)
    .slice(-x_states.numChildren);
  for (const [i, sign] of (x_states.children as Image[]).entries()) sign.skin = states[i]?.buff.icon;
}

export class FightHeroBarUi extends sceneNode('Fight/FightHero') implements UnitBar {
  static readonly FULL = 66;

  constructor({ side, data }: FightHeroInfo) {
    super();
    // The sign of the class sticks out on the left.
    this.pivotX = FightHeroBarUi.FULL / 2 - 5;
    Object.assign(this.nameLabel, { text: data.name, color: SIDE_COLOURS[side] });
    this.zhiYe.skin = data.classes ? Contents.getHeroClasses(data.classes) : '';
    if (side === 1) this.hpBar.skin = 'Fight/fightBar4.png';
  }

  refreshHp(bars: Bars, maxHp: number): void {
    refreshHp(this, bars, maxHp, FightHeroBarUi.FULL);
  }
  showStates(layers: readonly FightBuffInfo[]): void {
    showStates(this, layers);
  }
  release(): void {
    stopTweens(this.effectBar);
    this.destroy();
  }
}

export class FightBossUi extends sceneNode('Fight/FightBoss') implements UnitBar {
  static readonly FULL = 160;

  constructor({ data }: FightHeroInfo) {
    super();
    this.pivotX = FightBossUi.FULL / 2;
    this.nameLabel.text = data.name;
  }

  refreshHp(bars: Bars, maxHp: number): void {
    refreshHp(this, bars, maxHp, FightBossUi.FULL);
  }
  showStates(layers: readonly FightBuffInfo[]): void {
    showStates(this, layers);
  }
  release(): void {
    stopTweens(this.effectBar);
    this.destroy();
  }
}
