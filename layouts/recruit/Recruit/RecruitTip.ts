/*
 * Lays out the recruit rules under four tabs: three lines of odds beside the gains, then four race
 * buttons above the full list of odds.
 */
import {
  box,
  column,
  hbox,
  iconButton,
  inset,
  label,
  numbered,
  on,
  picture,
  popup,
  tabs,
  text,
  vbox,
} from '../../kit/index.ts';
import { oddsList } from '../../shared/drawResult.ts';

const line = (as: string, number: number) =>
  box(
    as,
    [
      label(`x_quality${number}`, '传说及以上英雄', { style: 'strong', x: 0, y: 0 }),
      label(`x_odds${number}`, '12.25%', { style: 'strong', align: 'right', x: 160, y: 0, w: 90 }),
    ],
    { w: 250, h: 20 },
  );
/**
 * The fourth race takes picture 99 instead of 4. Only the first starts with its selection mark
 * visible, which goes 6 beyond each side: 44 + 12 = 56.
 */
const race = (as: string, number: number) =>
  on(iconButton(as, `PublicImage/img_race_${number === 4 ? 99 : number}.png`, { w: 44, area: [64, 64] }), [
    picture('PublicImage/img_select.png', {
      x: -6,
      y: -6,
      w: 56,
      h: 56,
      hidden: number > 1,
      outside: 'it lies around the sign',
    }),
  ]);

/**
 * Starts at 300, clear of the odds lines, which are 250 wide.
 */
const gains = column(
  [
    label('x_txLab1', '获得种族印记', 'heading'),
    label('x_oneLab', '招募一次：获得 种族印记*10'),
    label('x_tenLab', '招募十次：获得 种族印记*100'),
  ],
  { x: 300, y: 0 },
);

export default popup(
  { title: '招募说明', w: 704, h: 940, tabs: tabs('x_tab', ['普通招募', '友情招募', '高级招募', '种族招募']) },
  [
    inset(
      [
        box(
          '',
          [
            text('概率公示', { style: 'heading', x: 0, y: 0 }),
            vbox('', numbered('x_line', 3, line), { gap: 12, x: 0, y: 34 }),
            gains,
          ],
          { w: 600, h: 120 },
        ),
      ],
      { pad: 24 },
    ),
    box(
      '',
      [
        text('招募列表', { style: 'heading', x: 24, centerY: 0 }),
        hbox('x_raceBox', numbered('x_race', 4, race), { gap: 24, right: 24, centerY: 0 }),
      ],
      { w: 664, h: 52 },
    ),
    inset(oddsList('x_list')),
  ],
);
