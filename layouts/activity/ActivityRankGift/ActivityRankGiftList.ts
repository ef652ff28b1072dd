import { flatCell, hbox, image, label, on } from '../../kit/index.ts';
import { awards, band, claimButton, cost, ground, money, soldOut, title } from '../../shared/awardRow.ts';

const bought = { size: 18, ground: 'azure' } as const;

/** A pack of a ranking race, for money, for things or free. */
export default flatCell(690, 150, [
  ground('Image1'),
  on(band('Image2'), [
    hbox(
      'x_buyBox',
      [
        label('x_buyLab', '每日限购:', { ...bought, tone: 'minor' }),
        label('x_buyNum', '0/1', { ...bought, bold: true, sample: '10/10' }),
      ],
      { gap: 4, right: 12, centerY: 0 },
    ),
  ]),
  soldOut('x_draw'),
  claimButton('x_btn', '', { dot: 'x_red' }),
  hbox('HBox8', [...money, hbox('x_costBox', cost('x_buyIcon', 'x_buyCost'), { gap: 4, hidden: true })], {
    ...{ gap: 4, x: 597, y: 90, anchor: 0.5 },
  }),
  awards('x_award', { x: 12, y: 42 }),
  image('x_discountImg', 'ActivityRank/img_activ_rank_10.png', { x: 4, y: 38, w: 52, h: 28 }),
  title('x_name', '冲榜助力礼包'),
  label('x_discountlab', '8折', { size: 18, bold: true, color: '#ffffff', align: 'center', x: 4, y: 42, w: 44 }),
]);
