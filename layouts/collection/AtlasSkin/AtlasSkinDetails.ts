/*
 * Builds the panel from two lists: the figure with its labels, arrows and eye button, then the
 * attribute texts. The two bonus grids come from one builder and differ by the name passed in, so
 * x_own and x_all can be filled separately.
 */
import {
  box,
  column,
  figurePanel,
  grid,
  group,
  iconButton,
  image,
  label,
  numbered,
  on,
  type Part,
  roomGround,
  row,
  rowGround,
  text,
} from '../../kit/index.ts';
import { codexFigure } from '../../shared/codex.ts';
import { heroArrows } from '../../shared/heroStage.ts';

const caption = (words: string): Part => text(words, { style: 'heading', tone: 'caption' });

/**
 * The ground alone carries the name; icon and words get empty ones, so they are reached through
 * the ground.
 */
const bonus = (as: string): Part =>
  on(rowGround({ as, w: 310, h: 48 }), [
    image('', 'PublicImage/attIcon/img_icon_hp.png', { x: 14, y: 7, w: 34 }),
    label('', '生命 +1500', { style: 'heading', x: 58, y: 12 }),
  ]);
/**
 * Four plates in two columns give two rows, 310 + 12 + 310 = 632 wide, the same as the source row
 * below them.
 */
const bonuses = (name: string): Part => grid(numbered(name, 4, bonus), { columns: 2, gap: 12, gapY: 4 });

/** One skin of the codex: its large figure, or the one that fights. */
export default figurePanel(
  { ground: roomGround('wardrobe'), title: { as: 'x_name', text: '踏雪寻梅' }, window: ['立绘', '模型'] },
  [
    box('x_heroBox', codexFigure(), { x: 360, bottom: 68, w: 1, h: 1 }),
    label('x_hero', '降龙尊者的皮肤', { bold: true, x: 24, bottom: 8 }),
    label('x_state', '未激活', { bold: true, right: 24, bottom: 8 }),
    iconButton('x_eye', 'HeroSkin/img_skin_7_1.png', { right: 24, y: 76, w: 68 }),
    ...heroArrows(40, 200),
  ],
  [
    group([
      column(
        [
          caption('皮肤属性加成：'),
          bonuses('x_own'),
          caption('全体属性加成：'),
          bonuses('x_all'),
          row([caption('获取途径：'), label('x_source', '使用踏雪寻梅×1激活', 'strong')], { gap: 4, w: 632 }),
        ],
        { gap: 12, x: 16, y: 14 },
      ),
    ]),
  ],
);
