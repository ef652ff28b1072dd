import { box, image, label, type Part, type TextOptions, times } from '../kit/index.ts';

export const aboveTheHead = { outside: 'its corner is the beginning of the fill' };

interface Look {
  /** The width of a full bar, and its height. */
  full: number;
  h: number;
  ground: string;
  trail: string;
  fill: string;
  /** The longest name, and how it is written. */
  name: string;
  writing: TextOptions;
}

/** Hit points with their trail, the shields as thin lines below; above them the name, and then the signs of some buffs. */
export function unitBar({ full, h, ground, trail, fill, name, writing }: Look): Part[] {
  const line = (as: string, path: string, y: number) =>
    image(as, path, { x: 0, y, w: full, h: 6, hidden: true, edges: '0,3,0,3', ...aboveTheHead });
  const signs = times(Math.round(full / 28), (i) => image('', '', { x: 28 * i, y: 0, w: 30, h: 30 }));
  return [
    image('bg', ground, { x: -4, y: 0, w: full + 8, h: h + 6, ...aboveTheHead }),
    image('effectBar', trail, { x: 0, y: 3, w: full, h, edges: '0,3,0,3' }),
    image('hpBar', fill, { x: 0, y: 3, w: full, h, edges: '0,3,0,3' }),
    line('hdBar1', 'Fight/fightBarHd.png', h + 5),
    line('hdBar', 'Fight/fightBarHd2.png', h + 5),
    line('jinGuHd', 'Fight/fightBarHd1.png', h + 10),
    label('nameLabel', name, { align: 'center', x: full / 2 - 80, y: -26, w: 160, ...writing, ...aboveTheHead }),
    box('x_states', signs, { x: -4, y: -58, ...aboveTheHead }),
  ];
}
