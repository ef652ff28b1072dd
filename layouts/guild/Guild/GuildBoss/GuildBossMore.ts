/*
 * Shows the boss's treasures as a grid in a popup.
 */
import { inset, list, popup } from '../../../kit/index.ts';

/**
 * Five cells of 100 with four gaps of 11 take 544 of the 640.
 */
export default popup({ title: '宝藏一览', w: 640, h: 640 }, [
  inset(list('x_list', { cell: 'Guild/GuildBoss/GuildBossMoreList', columns: 5, gap: 11 }), { pad: 12 }),
]);
