/*
 * Stacks the hero's summary, the comment count with its filter, the list of comments and the
 * typing row. The first two are built as constants so that the popup reads as four plain rows.
 */
import { button, group, hbox, image, inset, label, list, popup, row } from '../../../kit/index.ts';
import { tickBox } from '../../../shared/tickBox.ts';
import { typingField } from '../../../shared/typing.ts';

/**
 * The likes sit in an hbox so the number follows the heart at a gap of 8, whereas the buttons have
 * fixed places that a long name could run into.
 */
const hero = group(
  [
    image('x_icon', 'image/HeroHead/hero12_5_6.png', { x: 8, y: 0, w: 94 }),
    label('x_name', '降龙尊者', { style: 'name', x: 118, y: 12 }),
    hbox(
      '',
      [
        image('', 'ReviewHero/heart.png', { kind: 'sign', sign: 'hearts:red', w: 32 }),
        label('x_likeNum', '12.8万', 'heading'),
      ],
      { x: 118, y: 52, gap: 8 },
    ),
    button('x_likeBtn', 'green', '喜欢', { small: true, x: 360, y: 24 }),
    button('x_closeBtn', 'blue', '关闭', { small: true, x: 499, y: 24 }),
  ],
  { w: 632, h: 94 },
);

/**
 * The group around the tick box exists to pin it to the right edge.
 */
const count = group(
  [
    label('x_count', '评论数：1280', { style: 'heading', x: 8, y: 9 }),
    group([tickBox({ as: 'x_lookMe', tick: 'x_tick', words: '只看自己' })], { right: 8, y: 0 }),
  ],
  { w: 632, h: 40 },
);

/** What players say about a hero. */
export default popup({ title: { as: 'x_title', text: '英雄评论' }, w: 704 }, [
  hero,
  count,
  inset(list('x_list', { cell: 'Game2/ReviewHero/ReviewHeroItem', centerX: 0, w: 581, h: 451, empty: '还没有人评论' })),
  row([typingField('x_input', '请输入内容', { max: 50, w: 462, h: 54 }), button('x_sendBtn', 'yellow', '发送')]),
]);
