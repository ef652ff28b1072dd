/** The way from a cleared checkpoint to the next, as it is shown. */
import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { FightBg } from '../../../core/tableFixes.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { type Checkpoint, chapterOf } from '../checkpoints.ts';
import type { LaneLead } from '../lane/LaneLead.ts';
import type { Hub } from './nodes.ts';

/** The middle of the portal in the gate, and how far below it the road is. */
export const PORTAL = { x: 160, y: 206, above: 104 } as const;
const GATE_Y = 930;

/** The lead runs into the gate, and all goes dark. */
export function mapTween(hub: Hub, lead: LaneLead, then: () => void): void {
  const { x_door: door } = hub;
  const foot = { x: door.x + PORTAL.x, y: door.y + PORTAL.y + PORTAL.above };
  Object.assign(door, { visible: true, alpha: 0 });
  TweenManager.get(door).to({ alpha: 1 }, 200);
  lead.toStart();
  lead.dress();
  TweenManager.get<Node>(lead.figure)
    .to(foot, 850)
    .to({ y: foot.y - 40, scale: 0.6, alpha: 0 }, 220);
  TweenManager.get(hub.x_black)
    .wait(950)
    .to({ alpha: 1 }, 200)
    .call(() => {
      door.visible = false;
      then();
    })
    .to({ alpha: 0 }, 260);
}

/** Begins a new chapter: the view moves through its gate, with both bars hidden. */
export function bgTween(hub: Hub, row: Checkpoint, then: () => void): void {
  const { x_chapterBox: all, x_bgImage0: land, x_bgImage1: gate } = hub;
  all.visible = true;
  hub.x_chapterLab.text = fillIn(T.AD_CHAPTER, [chapterOf(row), row.name.replace(/[\d\s-]+$/, '')]);
  Object.assign(land, { scale: 1.25 }, row.backdrop && { skin: FightBg + row.backdrop });
  Object.assign(gate, { y: GATE_Y, scale: 1, alpha: 1 });
  getInstance('ViewControl').setNavatBarVis(false);
  TweenManager.get<Node>(gate)
    .to({ y: GATE_Y + 20, scale: 1.1 }, 200)
    .to({ y: GATE_Y, scale: 1.15 }, 200)
    .to({ y: GATE_Y + 30, scale: 1.2 }, 200)
    .to({ y: GATE_Y + 10, scale: 1.25 }, 200)
    .to({ y: GATE_Y + 30, scale: 1.3, alpha: 0.75 }, 300)
    .to({ alpha: 0 }, 500)
    .call(() => TweenManager.get<Node>(land).to({ scale: 3 }, 200).wait(300).call(arrive));

  function arrive(): void {
    all.visible = false;
    getInstance('ViewControl').setNavatBarVis(true);
    then();
  }
}
