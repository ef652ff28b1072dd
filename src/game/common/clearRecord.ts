import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import type { HeadUi } from '../player/HeadUi.ts';
import { powerWords } from './powerWords.ts';

export interface ClearRecordNodes {
  title: Label;
  head: HeadUi;
  name: Label;
  power: Label;
  replay: Node;
}

/** One of the clears that the server keeps for a stage. */
export interface ClearRecord {
  /** 2: by the least power, 3: the fastest, 4: the latest. */
  type: number;
  userId: number;
  name: string;
  power: number;
  fashion: number;
  sexId: number;
  frameId: number;
}

/**
 * Draws a `clearRecordRow`. A tap on the head shows the player. Without `replay` there is no button for it.
 *
 *     showClearRecord(this.record, { type, userId, name, power, fashion, sexId, frameId }, replay);
 */
export function showClearRecord(nodes: ClearRecordNodes, record: ClearRecord, replay?: () => void): void {
  const { type, userId, name, power, fashion, sexId, frameId } = record;
  const head = getInstance('LeadActorService').getHeadImage(fashion, sexId);
  nodes.title.text = T.TRIAL_LAB6[type] ?? '';
  nodes.head.initHead(head, frameId, true, nodes, () => getInstance('FriendService').targetUser(userId));
  nodes.name.text = name;
  nodes.power.text = powerWords(power);
  nodes.replay.visible = replay !== undefined;
  onTap(nodes.replay, replay);
}
