/*
 * Draws the short-lived effects of the idle lane on a layer of their own and lets each clear
 * itself away when its animation or tween ends. AdLane calls it when the skill is cast, when a
 * walker is hit for the last time and when one is removed. Nothing here decides a hit or grants an
 * item; the loot only sends a message as it reaches the chest.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import { Image } from '../../../engine/Image.ts';
import { Node, type Point } from '../../../engine/Node.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { FightUtils } from '../../battle/FightUtils.ts';

const DEATH_EFFECT = 20001;
const LOOT = ['smallIcon1_2', 'smallIcon2_1', 'smallIcon1_3'].map((name) => `image/PropIcon/${name}.png`);
/**
 * The effect stays for 1200 ms, well past the last strike, which AdLane times at 460 ms.
 */
const SKILL = { scale: 1.4, ms: 1200 } as const;

/** What comes and goes over the lane: the lead's skill, the end of a walker, and what he drops. */
export class LaneEffects {
  readonly #layer: Node;
  readonly #chest: Node;

  /** Loot flies to the chest. */
  constructor(layer: Node, chest: Node) {
    this.#layer = layer;
    this.#chest = chest;
  }

  /**
   * Also runs for walkers who reach the left end unhurt, since AdLane removes them the same way.
   */
  createDeadEffect({ x, y }: Point): void {
    const row = Table.get('effectConfig', DEATH_EFFECT);
    if (!row) return;
    const { w: pivotX, h: pivotY } = FightUtils.getEffectWH(row);
    const effect = this.#add(new FrameAnimation(`${row.image}.json`), { x, y, pivotX, pivotY });
    effect.on('complete', () => effect.destroy());
    effect.play(0, false);
  }

  /** Three things jump out of a fallen walker, bounce, and fly off. */
  createAward({ x, y }: Point): void {
    // The chest belongs to another parent, so its position goes through global coordinates. It is
    // taken once, when the walker falls.
    const goal = this.#layer.globalToLocal(this.#chest.localToGlobal({ x: 0, y: -40 }));
    for (const [i, skin] of LOOT.entries()) {
      const icon = this.#add(new Image(), { x, y: y - 100, anchorX: 0.5, anchorY: 0.5 });
      // The three land apart: 46 to 26 to the left, 0 to 20 to the right, and 46 to 66 to the
      // right.
      const side = (i - 1) * 46 + Math.random() * 20;
      icon.skin = skin;
      TweenManager.get<Node>(icon)
        .to({ x: x + side * 0.4, y: y - 136 }, 110)
        .to({ x: x + side * 0.8, y: y - 10 }, 190)
        .to({ x: x + side * 0.9, y: y - 34 }, 100)
        .to({ x: x + side, y: y - 10 }, 100)
        .wait(i * 90)
        .to({ ...goal, scale: 0.7 }, 500)
        .call(() => {
          icon.destroy();
          // Sent once for each icon, so three times for a walker: about 1000, 1090 and 1180 ms
          // after his fall, as the waits differ by 90.
          Message.send(MsgCMD.AD_AWARD_CHANGE);
        });
    }
  }

  /** False when the lead has no skill to show. */
  createSkill({ x, y }: Point): boolean {
    const path = getInstance('UserDataModel').getMySkill();
    // AdLane then fires an ordinary shot instead.
    if (!path) return false;
    const holder = this.#add(new Node(), { x, y, scale: SKILL.scale });
    holder.addChild(DBManager.createDragonByName(path)).play(DBCMD.SKILL, false);
    TweenManager.get(holder)
      .wait(SKILL.ms)
      .call(() => holder.destroy());
    return true;
  }

  removeAll(): void {
    // Empties the whole layer, so nothing lasting may be put on it. The loop runs over a copy
    // because destroyed effects leave the list.
    for (const effect of [...this.#layer.children]) effect.destroy();
  }

  #add<N extends Node>(effect: N, place: Partial<Node>): N {
    return this.#layer.addChild(Object.assign(effect, place, { mouseEnabled: false }));
  }
}
