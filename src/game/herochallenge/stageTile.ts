/*
 * Draws one stage tile from plain data, with the caller deciding through `select` what a tap does.
 */
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';

interface StageNodes {
  x_ground: Node;
  x_icon: Image;
  x_mask: Node;
  x_pass: Node;
  x_name: Label;
  x_select: Node;
  x_red: Node;
}
interface Stage {
  icon: string;
  name: string;
  isPassed: boolean;
  /** Whether the stage can't be fought yet. */
  isLocked?: boolean;
  isSelected: boolean;
  hasRed: boolean;
  select(): void;
}

/** Draws a `stageTile`. A tap on the selected one does nothing. */
export function showStage(nodes: StageNodes, stage: Stage): void {
  const { icon, name, isPassed, isLocked = false, isSelected, hasRed, select } = stage;
  nodes.x_icon.skin = icon;
  nodes.x_name.text = name;
  // The mask covers passed and locked stages alike; only `x_pass` tells them apart.
  nodes.x_mask.visible = isPassed || isLocked;
  nodes.x_pass.visible = isPassed;
  nodes.x_select.visible = isSelected;
  nodes.x_red.visible = hasRed;
  // A locked stage still calls `select`, so the caller must handle that case. The selected one is
  // given `undefined` in place of a handler.
  onTap(nodes.x_ground, isSelected ? undefined : select);
}
