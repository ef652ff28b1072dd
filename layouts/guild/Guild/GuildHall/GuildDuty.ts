import { box, button, column, darkPlate, group, numbered, view } from '../../../kit/index.ts';

/** The posts that a member can be given, beside his row. */
export default view([
  box(
    'x_box',
    [
      darkPlate({ x: 0, y: 0, w: 155, h: 232 }),
      group(
        [
          column(
            numbered('x_btn', 4, (as, number) =>
              button(as, 'blue', ['会长', '副会长', '精英', '成员'][number - 1]!, { small: true }),
            ),
            { gap: 8 },
          ),
        ],
        { x: 14, y: 12 },
      ),
    ],
    { x: 380, y: 400, w: 155, h: 232, touch: true },
  ),
]);
