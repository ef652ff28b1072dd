/*
 * Shows one relic in detail, from its icon, name and power down through its attributes, model and
 * skill to its class bonuses. The line on the wearer is split into three labels with no gap
 * between them, so that the hero's name alone can take another colour. The box for the model is a
 * single point near the middle of the foot of its group, at 100, 108 in 200 by 110, and what goes
 * into it is scaled to 0.65. The class bonuses have a list of fixed height on their own ground.
 */
import {
  box,
  button,
  column,
  darkPlate,
  flatList,
  grid,
  group,
  iconButton,
  image,
  inset,
  itemIcon,
  label,
  placed,
  popup,
  row,
  times,
} from '../../kit/index.ts';

/**
 * Names count from 1, so the first row holds x_attName1, x_att1 and x_attAdd1, and the last ends
 * in 4. Each row is 250 wide to fit the column of 300 it goes into.
 */
const attributes = grid(
  times(4, (i) =>
    row(
      [
        label(`x_attName${i + 1}`, '生命', 'caption'),
        label(`x_att${i + 1}`, '12860', 'strong'),
        label(`x_attAdd${i + 1}`, '+240', 'good'),
      ],
      { gap: 8, w: 250 },
    ),
  ),
  { columns: 1, gapY: 10 },
);

/** A relic, one of the player's or one of the tables. */
export default popup(
  {
    title: '圣物详情',
    w: 640,
    foot: [
      button('x_btn1', 'blue', '更换'),
      button('x_btn2', 'blue', '来源'),
      button('x_btn3', 'yellow', '培养', { dot: 'x_red' }),
    ],
  },
  [
    group(
      [
        row(
          [
            itemIcon('x_propRT', { sample: { item: 'image/PropIcon/props42.png', count: '' } }),
            column([
              label('x_name', '九霄雷音鼓+12', { style: 'name', tone: 'quality4' }),
              label('x_typeLab', '圣物', 'caption'),
              row([label('x_powerLab', '战力:', 'caption'), label('x_power', '128600', 'good')], { gap: 8 }),
            ]),
          ],
          { gap: 20, align: 'start' },
        ),
        row(
          [
            label('x_zbyLab', '(装备于:', 'minor'),
            label('x_heroName', '云中君', { style: 'minor', tone: 'good' }),
            label('x_zbyLab1', ')', 'minor'),
          ],
          { gap: 0, right: 0, top: 76 },
        ),
        iconButton('x_lock', 'PublicImage/img_equip_unlock.png', { right: 0, top: 2, area: [60, 60] }),
      ],
      { w: 568, h: 94 },
    ),
    inset(
      row(
        [
          column([label('x_attTitle', '基础属性', 'heading'), attributes], { w: 300 }),
          column(
            [
              label('x_showTitle', '圣物展示', { style: 'heading', align: 'center', w: 200 }),
              group([box('x_mcBox', [], { x: 100, y: 108, w: 1, h: 1, scale: 0.65 })], { w: 200, h: 110 }),
            ],
            { w: 200 },
          ),
        ],
        { align: 'start' },
      ),
    ),
    inset([
      label('x_skillTitle', '圣物技能', 'heading'),
      row(
        [
          image('x_skillIcon', 'image/SkillIcon/skill_icon1.png', { w: 72 }),
          column([
            label('x_skillName', '雷动九天', 'strong'),
            label('x_skillText', '召来天雷轰击敌方全体，造成攻击力一百八十的伤害，并有三成机会使其眩晕一回合。', {
              w: 440,
              lines: 2,
            }),
          ]),
        ],
        { align: 'start' },
      ),
    ]),
    group(
      [
        darkPlate({ as: 'x_ground' }),
        label('x_classTitle', '进阶加成', { style: 'heading', left: 20, top: 14 }),
        placed({ left: 20, top: 46 }, flatList('x_classList', { cell: 'Artifact/ArtifactTipsClass', w: 528, h: 120 })),
      ],
      { w: 568, h: 182, ground: 'azure' },
    ),
  ],
);
