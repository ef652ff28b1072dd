/*
 * Shows a scrolled list with a single door in it, the one to the boss, on which lie a label for
 * the level that opens it and a dot.
 */
import { dot, iconButton, label, on, panelGround, type Scene, scroll, view } from '../../kit/index.ts';

/**
 * Fills the scrolled panel, which leaves 690 of a screen 720 wide after 15 on either side.
 */
const boss = iconButton('x_serverBossBtn', 'ServerBoss/ServerBoss2.png', {
  kind: 'trialDoor',
  word: '异界首领',
  sign: 'spiked-dragon-head:red',
  x: 0,
  y: 0,
  w: 690,
  h: 144,
});

export default {
  ...view(
    [
      panelGround('Secret/secretImg2.jpg'),
      scroll(
        'x_panel',
        [
          on(boss, [
            label('x_openLab1', '玩家xx级开启', { size: 18, bold: true, tone: 'bad', x: 26, y: 90 }),
            dot('x_serverBossRed', { right: 2, top: 2 }),
          ]),
        ],
        { left: 15, right: 15, top: 184, bottom: 200 },
      ),
    ],
    { ground: 'azure' },
  ),
  shown: 'panel',
} satisfies Scene;
