/*
 * Lays out a popup of fixed height with the scrolled list of past fights.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '战斗记录' }, w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'Arena/ArenaRecoreItem', gap: 4, empty: '暂无战斗记录' }), { pad: 8 }),
]);
