import { Table } from '../../../core/Table.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node } from '../../../engine/Node.ts';

interface Glow {
  source: string;
  x: number;
  y: number;
}

const ORANGE: Glow = { source: 'ZiWeiShenDian/orange_star.json', x: -92, y: -60 };
const RED: Glow = { source: 'ZiWeiShenDian/red_star.json', x: -81, y: -72 };
/** By quality, for star equipment whose kind isn't known. */
const glows: Record<number, Glow> = { 5: ORANGE, 6: RED, 7: ORANGE };
const OWN = { x: -52.5, y: -61 } as const;
const NONE = 'image/zwsd/0';

/** The light behind star equipment; none for low qualities. `id` is a row of `zwsdEquipConfig`. */
export function starGlow(quality: number, parent: Node, id: number): FrameAnimation | undefined {
  const common = glows[quality];
  if (!common) return undefined;
  const { source, x, y } = id > 0 ? { source: Table.get('zwsdEquipConfig', id)?.effect ?? '', ...OWN } : common;
  if (!source || source === NONE) return undefined;
  const glow = new FrameAnimation(source);
  glow.pos(x, y);
  glow.scale = id > 0 ? 0.9 : 0.8;
  glow.blendMode = 'lighter';
  glow.play();
  return parent.addChildAt(glow, 0);
}
