import { box, button, iconButton, type Part, popup, text } from '../../kit/index.ts';
import { facingHeight, facingTeams } from '../../shared/facingTeams.ts';

const HEAD = 56;
const ROW = { w: 632, h: facingHeight(HEAD) } as const;

const swap = (n: number): Part =>
  iconButton(`x_swap${n}`, 'TeamArena/swap.png', {
    kind: 'roundButton',
    sign: 'cycle:gold',
    words: '换位',
    centerX: 0,
    top: -42,
    w: 64,
    outside: 'it stands between two fights',
  });
const fight = (n: number): Part =>
  box('', [...facingTeams({ size: HEAD, field: `fight${n}`, isAhead: true }), ...(n > 1 ? [swap(n - 1)] : [])], ROW);

/** The line-ups of the three fights, whose own sides can change places. */
export default popup({ title: '对战阵容', w: 704, foot: [button('x_save', 'yellow', '保存顺序')] }, [
  ...[1, 2, 3].map(fight),
  text('调整己方出战顺序，保存后生效', { style: 'note', align: 'center' }),
]);
