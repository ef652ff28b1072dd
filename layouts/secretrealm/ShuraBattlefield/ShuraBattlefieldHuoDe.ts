import { awardStrip, column, inset, label, numbered, popup, row } from '../../kit/index.ts';

/** What the three star chests of a chapter hold. */
export default popup({ title: '星级宝箱', w: 640 }, [
  column(
    numbered('x_list', 3, (as, number) =>
      inset(
        row(
          [
            label(`x_lab${number}`, `达到${number}0星`, { style: 'heading', w: 120 }),
            awardStrip(as, { size: 84, w: 390 }),
          ],
          { gap: 12 },
        ),
        {
          pad: 16,
          w: 568,
        },
      ),
    ),
    { gap: 12 },
  ),
]);
