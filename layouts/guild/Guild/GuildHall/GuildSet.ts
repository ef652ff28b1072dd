/*
 * Builds the popup of guild settings from rows 568 wide, each with a heading at the left. The
 * badge's row is written out because it is 84 high, and the other five go through `line`. Mark and
 * name each have a price and a button of their own, apart from the button in the foot.
 */
import { box, button, group, iconButton, image, label, type Part, popup, text } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';
import { badgeChoice } from '../../../shared/guildBadge.ts';
import { typingField } from '../../../shared/typing.ts';

/**
 * The parts bring their own x within the row, and the callers start them at 116 or further right
 * to stay clear of the caption.
 */
const line = (caption: string, parts: readonly Part[]): Part =>
  group([text(caption, { style: 'heading', x: 0, y: 14 }), ...parts], { w: 568, h: 50 });

/**
 * Gives minus and plus the same height, width and area. The minus ends at 124 + 40 = 164 and the
 * plus starts at 348, so the number from 176 to 336 has 12 free on both sides.
 */
const sign = { y: 5, w: 40, area: [60, 60] } as const;

/**
 * The whole box takes the tap, words included. The tick lies exactly on the empty check box and
 * starts hidden, so showing or hiding the part named by `tick` is what changes the look.
 */
const toggle = (as: string, tick: string, words: string): Part =>
  box(
    as,
    [
      image('', 'SetUser/checkBox.png', { kind: 'checkBox', x: 0, y: 0, w: 40 }),
      image(tick, 'SetUser/tick.png', { kind: 'tick', x: 0, y: 0, w: 40, hidden: true, sample: true }),
      text(words, { x: 52, y: 10 }),
    ],
    { x: 116, y: 5, w: 400, h: 40, touch: true },
  );

/**
 * Two costs stand in one popup, so each costLine gets its own `field`, markPrice or namePrice, to
 * tell them apart.
 */
export default popup({ title: '公会设置', w: 640, foot: [button('x_btn', 'yellow', '确定')] }, [
  group([text('徽章', { style: 'heading', x: 0, y: 28 }), group([badgeChoice()], { x: 24, y: 0 })], { w: 568, h: 84 }),
  line('徽记', [
    image('x_colour', 'Guild/frame1.png', { x: 116, y: 0, h: 50 }),
    label('x_identity', '凌', {
      size: 20,
      bold: true,
      face: 'title',
      color: '#fff6d6',
      stroke: 2,
      strokeColor: '#0f2336',
      align: 'center',
      x: 116,
      y: 13,
      w: 45,
    }),
    typingField('x_input2', '一个字', { max: 1, x: 176, y: 1, w: 110, h: 48 }),
    costLine({ field: 'markPrice', words: '1200', x: 328, y: 8 }),
    button('x_markBtn', 'green', '修改', { small: true, x: 441, y: 2 }),
  ]),
  line('名称', [
    typingField('x_input3', '四海同心盟', { max: 12, x: 116, y: 1, w: 200, h: 48 }),
    costLine({ field: 'namePrice', words: '1200', x: 328, y: 8 }),
    button('x_nameBtn', 'green', '修改', { small: true, x: 441, y: 2 }),
  ]),
  line('加入审批', [toggle('x_auditBox', 'x_audit', '申请须由会长或副会长批准')]),
  line('加入战力', [
    iconButton('x_subBtn', 'PublicImage/btn_count_sub.png', { kind: 'minusSign', x: 124, ...sign }),
    label('x_power', '1286万', { style: 'strong', align: 'center', x: 176, y: 15, w: 160 }),
    iconButton('x_addBtn', 'PublicImage/btn_count_add.png', { kind: 'plusSign', x: 348, ...sign }),
  ]),
  line('欢迎语', [toggle('x_wordBox', 'x_word', '新成员加入时在公会频道欢迎')]),
]);
