/*
 * Lays out the challenge panel: a ribbon, a scrolled list in two columns and a button below it.
 */
import { button, list, panelGround, ribbon, type Scene, view } from '../../kit/index.ts';

/**
 * The list is held by its four edges and takes the extra height of a taller screen.
 */
export default {
  ...view(
    [
      panelGround(),
      ribbon('擂台', { centerX: 0, top: 106, w: 380 }),
      list('x_list', { cell: 'Challenge/ChallengeList', columns: 2, left: 0, right: 0, top: 180, bottom: 200 }),
      button('x_kfxqBtn', 'blue', '跨服详情', { right: 30, bottom: 118 }),
    ],
    { ground: 'azure' },
  ),
  shown: 'panel',
} satisfies Scene;
