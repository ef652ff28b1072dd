/*
 * Builds the pop-up from top to bottom: icon with name and stage, base attributes, the skill
 * beside the mount's figure, and last the list of bloodlines. The figure goes into x_mcBox, a
 * point of 1 by 1 on the lower edge of its group, scaled by 0.58. The bloodline list is 132 high,
 * which is just five TipTextList lines of 20 with four gaps of 8.
 */
import {
  box,
  button,
  column,
  darkPlate,
  group,
  iconButton,
  inset,
  itemIcon,
  label,
  list,
  placed,
  popup,
  row,
  text,
} from '../../kit/index.ts';
import { scoreLine } from '../../shared/itemHead.ts';

/**
 * One name makes three labels: 'x_atk' gives x_atk for the value, x_atkFeed for the share from
 * feeding and x_atkStar for the share from stars. Code that looks these labels up depends on both
 * endings, and the caption in front has no name.
 */
const attribute = (name: string, words: string, value: string) =>
  row(
    [
      text(words, 'caption'),
      label(name, value, 'strong'),
      label(`${name}Feed`, '(喂养+12860)', 'minor'),
      label(`${name}Star`, '(升星+12860)', 'minor'),
    ],
    { gap: 8 },
  );

/** A mount with its skill and its bloodlines. */
export default popup({ title: '坐骑详情', foot: [button('x_btn1', 'blue', '来源')] }, [
  group(
    [
      row(
        [
          itemIcon('x_propRT', { sample: { item: 'image/PropIcon/props58.png', count: '' } }),
          column([
            label('x_name', '踏云花鹿', { style: 'name', tone: 'quality4' }),
            row([text('坐骑', 'caption'), label('x_stage', '三阶', 'strong')]),
            scoreLine,
          ]),
        ],
        { gap: 20, align: 'start' },
      ),
    ],
    { w: 488, h: 94 },
  ),
  inset([
    text('基础属性:', 'heading'),
    attribute('x_atk', '全体攻击', '+12860'),
    attribute('x_hp', '全体生命', '+128600'),
  ]),
  row(
    [
      column([
        text('坐骑技能:', 'heading'),
        iconButton('x_skillIcon', 'image/SkillIcon/skill_icon1.png', { w: 84 }),
        label('x_skillName', '踏雪无痕', 'strong'),
      ]),
      column([
        text('坐骑展示:', 'heading'),
        group([box('x_mcBox', [], { x: 175, y: 150, w: 1, h: 1, scale: 0.58 })], { w: 300, h: 150 }),
      ]),
    ],
    { align: 'start', gap: 60 },
  ),
  group(
    [
      darkPlate({ as: 'x_ground' }),
      text('血脉技能:', { style: 'heading', left: 18, top: 12 }),
      placed({ left: 18, top: 44 }, list('x_list', { cell: 'Tip/TipTextList', gap: 8, w: 452, h: 132 })),
    ],
    { w: 488, h: 190, ground: 'azure' },
  ),
]);
