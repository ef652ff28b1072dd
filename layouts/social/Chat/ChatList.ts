/*
 * Draws one line of the chat, which is either a player's bubble or a system message. Both forms
 * are in the cell and the system one starts hidden, so code that fills a reused cell has to set
 * the visibility of both. A plate with the time can be shown on top of either.
 */
import { box, cell, darkPlate, hbox, headIcon, image, label, on, richText, vbox } from '../../kit/index.ts';

/**
 * Shared by the text, the emoji and the share box, which replace one another inside the bubble. It
 * lies 20 right of and 14 below the bubble's corner; the text's 440 width then leaves 20 on the
 * right too.
 */
const WORDS = { x: 108, y: 48 } as const;

/** As another player's line stands; code turns it round for the player's own and fits the bubble to what it holds. */
const spoken = box(
  'x_spoken',
  [
    headIcon('x_head', { x: 4, y: 20, w: 80, touch: true }),
    hbox(
      'x_nameGroup',
      [
        label('x_nameLab', '一剑霜寒十四州', { style: 'strong', tone: 'quality2' }),
        label('x_serverLab', '[s12]', 'minor'),
      ],
      { x: 94, y: 6, gap: 8, touch: true },
    ),
    image('x_bubble', 'image/bubble/bubble1.png', { x: 88, y: 34, w: 480, h: 64 }),
    richText('x_words', '今晚公会战八点集合', {
      size: 22,
      color: '#2f3534',
      wraps: true,
      w: 440,
      ...WORDS,
      touch: true,
    }),
    image('x_emoIcon', '', { ...WORDS, w: 100, h: 100, hidden: true }),
    vbox(
      'x_shareBox',
      [
        hbox('', [label('x_indexName', '分享了英雄', { size: 22 }), label('x_propName', '洛水仙', 'heading')], {
          gap: 8,
        }),
        label('x_propStr', '点击可看详情', { tone: 'quality2', underline: true }),
      ],
      { ...WORDS, gap: 10, hidden: true, touch: true },
    ),
  ],
  { w: 648, h: 160 },
);

/**
 * Needs just 40 of the cell's 160 height while its text stays on one line.
 */
const system = box(
  'x_xiTongGroup',
  [
    on(image('x_title', 'Chat/chat_4.png', { x: 6, y: 0, w: 76, h: 30 }), [
      label('x_titleLab', '系统', { bold: true, size: 18, color: '#7e4819', align: 'center', centerY: 0 }),
    ]),
    richText('x_xiTongLab', '恭喜青萝在封将台获得洛水仙', { size: 22, wraps: true, x: 94, y: 4, w: 544, touch: true }),
  ],
  { w: 648, h: 40, hidden: true },
);

export default cell(648, 160, [
  spoken,
  system,
  on(darkPlate({ as: 'x_addTimeImg', centerX: 0, top: 0, w: 170, h: 30, hidden: true, alpha: 0.7 }), [
    label('x_addTimeShow', '04-05  06:07', { size: 18, align: 'center', centerY: 0 }),
  ]),
]);
