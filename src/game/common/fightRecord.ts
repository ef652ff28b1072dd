import { TxtContents as T } from '../../core/texts.ts';
import { alltime } from '../../core/timeFormats.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { paintEnough } from '../../ui/tools/paintEnough.ts';
import type { HeadUi } from '../player/HeadUi.ts';

export interface FightRecordNodes {
  attackerHead: HeadUi;
  attackerName: Label;
  defenderHead: HeadUi;
  defenderName: Label;
  result: Image;
  arrow: Image;
  points: Label;
  note: Label;
  replay: Node;
}

interface Side {
  name: string;
  /** The path of his head. */
  head: string;
  frameId: number;
}

/** A fight as the player sees it, on whichever side he stood. */
export interface FightRecordEntry {
  attacker: Side;
  defender: Side;
  isAttack: boolean;
  isWin: boolean;
  /** Points won or lost, with or without a sign. */
  points?: number;
  /** When it was fought, in ms. */
  time: number;
  replay?: (() => void) | undefined;
}

/**
 * Draws a `fightRecordRow` and answers its button.
 *
 *     showFightRecord(this.record, { attacker, defender, isAttack, isWin, points, time, replay });
 */
export function showFightRecord(nodes: FightRecordNodes, entry: FightRecordEntry): void {
  const { attacker, defender, isAttack, isWin, points = 0, time, replay } = entry;
  nodes.attackerHead.initHead(attacker.head, attacker.frameId);
  nodes.defenderHead.initHead(defender.head, defender.frameId);
  nodes.attackerName.text = attacker.name;
  nodes.defenderName.text = defender.name;
  nodes.result.skin = `Arena/img_arena_${isWin ? 23 : 22}.png`;
  nodes.arrow.skin = `Arena/img_arena_${isWin ? 18 : 16}.png`;
  nodes.arrow.visible = nodes.points.visible = points !== 0;
  nodes.points.text = String(Math.abs(points));
  paintEnough(nodes.points, isWin);
  nodes.note.text = `${isAttack ? T.RECORD_ATTACK : T.RECORD_DEFENCE}${isWin ? T.RECORD_WON : T.RECORD_LOST}\n${alltime(time, false, 4)}`;
  nodes.replay.visible = replay !== undefined;
  onTap(nodes.replay, replay);
}
