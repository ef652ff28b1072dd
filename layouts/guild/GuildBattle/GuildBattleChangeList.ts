import { button, flatCell, hbox, image, label, text } from '../../kit/index.ts';

/** The ground's colour tells how hard the attack is. It is grey if the city has already lost as many stars. */
const look = (stars: number, open: boolean) => ({ kind: 'qualityPlate', quality: open ? stars + 2 : 0 }) as const;
const path = (stars: number, open: boolean): string => `GuildBattle/img_battle_starBg${stars}_${open ? 1 : 0}.png`;
const others = [1, 2, 3].flatMap((stars) =>
  [true, false].map((open) => [path(stars, open), look(stars, open)] as const),
);

/** One of the three strengths at which a city can be attacked. */
export default flatCell(
  568,
  88,
  [
    image('x_bg', path(1, true), {
      ...look(1, true),
      also: Object.fromEntries(others),
      edges: '20,40,20,40',
      x: 0,
      y: 2,
      w: 568,
      h: 84,
    }),
    hbox('', [text('难度', 'caption'), label('x_name', '300%', 'heading')], { gap: 8, x: 56, y: 18 }),
    hbox('', [text('功勋', 'caption'), label('x_feats', '+128000', 'heading')], { gap: 8, x: 56, y: 48 }),
    button('x_btn', 'yellow', '进攻', { small: true, x: 386, y: 20 }),
  ],
  'azure',
);
