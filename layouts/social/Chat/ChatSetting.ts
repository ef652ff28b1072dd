/*
 * Builds the popup in which the player blocks red dots or messages channel by channel. Rows are
 * generated from channelsById when the module loads, and every row gets two tick boxes whose field
 * names carry the row's index. The heads and the boxes take their positions from the same column
 * table, so they stay aligned.
 */
import { channelsById } from '../../../src/game/social/chat/channels.ts';
import { texts } from '../../../src/game/social/texts.ts';
import { box, button, column, group, image, inset, type Part, popup, rowGround, text } from '../../kit/index.ts';

const WIDTH = 544;
/**
 * Each check is 140 wide: red runs from 264 to 404, and chat from 404 to 544, which is WIDTH.
 */
const COLUMNS = { channel: 0, red: 264, chat: 404 } as const;

const check = (kind: string, i: number, x: number): Part =>
  box(
    `x_${kind}Check${i}`,
    [
      image('', 'SetUser/checkBox.png', { kind: 'checkBox', centerX: 0, centerY: 0, w: 40 }),
      image(`x_${kind}Tick${i}`, 'SetUser/tick.png', { kind: 'tick', centerX: 0, centerY: 0, w: 40 }),
    ],
    { x, y: 0, w: 140, h: 68, touch: true },
  );

const channelRow = (name: string, i: number): Part =>
  group([
    rowGround({ x: 0, y: 0, w: WIDTH, h: 72 }),
    text(String(i + 1), { style: 'name', tone: 'quality4', x: 36, y: 22 }),
    text(name, { style: 'heading', x: 80, y: 23 }),
    check('red', i, COLUMNS.red),
    check('chat', i, COLUMNS.chat),
  ]);

const head = (words: string, x: number, w: number): Part =>
  text(words, { bold: true, tone: 'caption', align: 'center', x, y: 0, w });
const heads = [
  head('频道', COLUMNS.channel, 210),
  head('红点屏蔽', COLUMNS.red, 140),
  head('聊天屏蔽', COLUMNS.chat, 140),
];
/**
 * Field names count from 0 but the printed number from 1: the first row shows 1 and holds
 * x_redCheck0 and x_chatCheck0.
 */
const rows = channelsById.map(({ name }, i) => channelRow(`${texts[name]}频道`, i));

export default popup({ title: '频道设置', w: 640, foot: [button('x_saveBtn', 'yellow', '保存')] }, [
  inset(column([group(heads, { w: WIDTH, h: 30 }), ...rows], { gap: 4 }), { pad: 12 }),
]);
