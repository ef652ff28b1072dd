/*
 * Lays out the chat screen: a panel with one tab per channel, the message lists, the row for
 * writing and a drawer of emojis. The parts are built as constants when the module loads and then
 * nested, first into the upper box and last into the panel. Views that take turns in one place are
 * both present from the start, with one hidden, so switching means changing visibility by field
 * name.
 */
import { channels } from '../../../src/game/social/chat/channels.ts';
import { texts } from '../../../src/game/social/texts.ts';
import {
  box,
  button,
  darkPlate,
  fullPanel,
  iconButton,
  image,
  label,
  list,
  listGround,
  on,
  picture,
  row,
  rowGround,
  scroll,
  tabList,
} from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

const sides = { left: 8, right: 8 } as const;
const whole = { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 } as const;
/** Room below the lines, for the row in which the player writes. */
const FOOT = 66;

/**
 * The list ends at 530 and the add tile starts at 533, which repeats the list's own gap of 3. The
 * 128 height matches the cell in ChatPrivateList.
 */
const partners = box(
  'x_privateGroup',
  [
    list('x_privateList', { cell: 'Chat/ChatPrivateList', rows: 1, gap: 3, x: 0, y: 0, w: 530, h: 128 }),
    on(rowGround({ as: 'x_addGroup', x: 533, y: 0, w: 114, h: 128, touch: true }), [
      picture('Chat/addPartner.png', { kind: 'plusSign', centerX: 0, top: 26, w: 48 }),
      label('x_addLab', '添加', { style: 'strong', centerX: 0, top: 92 }),
    ]),
  ],
  { left: 8, top: 8, hidden: true },
);

const nothing = box(
  'x_zanWuBox',
  [
    picture('Mail/img_mail_10.png', { centerX: 0, top: 0, w: 96 }),
    label('x_shieldLab', '暂时没有消息', { tone: 'minor', size: 22, align: 'center', top: 108 }),
  ],
  { w: 300, h: 134, centerX: 0, centerY: 20, hidden: true, sample: true },
);

/**
 * Stands at bottom 62, so its lower edge dips 4 into the writing row.
 */
const menu = on(darkPlate({ as: 'x_floor', left: 0, bottom: FOOT - 4, w: 429, h: 70, hidden: true, touch: true }), [
  row(
    [
      button('x_clearBtn', 'red', '清屏', { small: true }),
      button('x_shareBtn', 'blue', '分享', { small: true }),
      button('x_settingBtn', 'blue', '设置', { small: true }),
    ],
    { left: 12, top: 13 },
  ),
]);

/**
 * The counter's sample 30/30 mirrors the field's max of 30; change both together.
 */
const writing = box(
  'x_writing',
  [
    typingField('x_input', '输入信息', { max: 30, x: 0, y: 0, w: 332, h: 54 }),
    label('x_inputNum', '30/30', { style: 'minor', align: 'center', x: 334, y: 18, w: 64 }),
    iconButton('x_emoBtn', 'image/Emoji/emoji0.png', { x: 402, y: 0, w: 54 }),
    button('x_sendBtn', 'yellow', '发送', { caption: 'x_sendLab', x: 466, y: 0, w: 136 }),
  ],
  { right: 0, bottom: 0 },
);

/**
 * The private scroll starts at 148 because the partner strip fills 8 to 136 and 12 more are left
 * free. Both scrolls end at 78, which is FOOT plus 12. The two arrow images share one spot on the
 * button, so exactly one should be visible.
 */
const upper = box(
  'x_upper',
  [
    listGround({ left: 0, right: 0, top: 0, bottom: FOOT }),
    scroll('x_list', [], { ...sides, top: 12, bottom: FOOT + 12 }),
    scroll('x_siLiaolist', [], { ...sides, top: 148, bottom: FOOT + 12, hidden: true }),
    partners,
    nothing,
    on(darkPlate({ as: 'x_weiDuBox', centerX: 0, bottom: FOOT + 12, w: 220, h: 44, hidden: true, touch: true }), [
      label('x_weiDuLab', '未读信息12条', { tone: 'title', align: 'center', centerY: 0 }),
    ]),
    on(button('x_otherBtn', 'blue', '', { left: 0, bottom: 0, w: 54 }), [
      image('x_arrow1', 'Chat/menuOpen.png', { kind: 'plusSign', x: 12, y: 9, w: 30 }),
      image('x_arrow2', 'Chat/menuClose.png', { kind: 'minusSign', x: 12, y: 9, w: 30, hidden: true }),
    ]),
    writing,
    label('x_chatXianZhi', '5级以上可以进行发言', {
      style: 'caption',
      size: 22,
      align: 'center',
      left: 62,
      right: 62,
      bottom: 16,
      hidden: true,
    }),
    menu,
  ],
  whole,
);

/**
 * Five emoji cells of 112 fill the 560 width exactly, and the 260 left between the top and bottom
 * margins holds two rows of 130.
 */
const emojis = box(
  'x_emoBox',
  [
    listGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    list('x_emoTypeList', { cell: 'Chat/ChatEmoTypeItem', gap: 4, left: 10, top: 10, bottom: 10, w: 82 }),
    list('x_emoList', { cell: 'Chat/ChatEmoItem', columns: 5, left: 98, top: 10, bottom: 10, w: 560 }),
  ],
  { left: 0, right: 0, bottom: 0, w: 0, h: 280, hidden: true },
);

/**
 * Tabs follow the order of channels, whereas ChatSetting numbers its rows by channelsById, so an
 * index from one must not be used in the other.
 */
export default fullPanel(
  { title: '聊天', tabs: tabList('x_btnList', { words: channels.map(({ name }) => texts[name]) }) },
  [box('', [upper, emojis], { w: 0, h: 0 })],
);
