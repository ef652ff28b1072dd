/*
 * Shows a skill's details in a popup. The head names the skill and carries its tags, a scrolling
 * box holds the description, and two tabs stand over an empty scrolling page.
 */
import { box, darkPlate, group, hbox, image, label, on, type Part, popup, richText, scroll } from '../../kit/index.ts';
import { tabPicture, tabWords } from '../../shared/tab.ts';

/**
 * The plate and its words have separate names, so code can reach either; the first tag leaves its
 * plate unnamed.
 */
const tag = (ground: string, as: string, words: string): Part =>
  on(darkPlate({ as: ground, w: 96, h: 32 }), [label(as, words, { size: 18, bold: true, align: 'center', top: 7 })]);

const head = group([
  image('x_icon', 'image/SkillIcon/skill12.png', { x: 0, y: 0 }),
  label('x_name', '九天惊雷', { style: 'name', size: 28, x: 124, y: 12 }),
  hbox(
    'x_tags',
    [
      tag('', 'x_type', '主动'),
      tag('x_typeImg1', 'x_type1', '伤害'),
      tag('x_costBg', 'x_cost', '法力 10'),
      tag('x_cdBg', 'x_cd', '冷却 3'),
    ],
    { x: 124, y: 58, gap: 8 },
  ),
]);

/**
 * The plate begins at 44, under the tabs. The scroll keeps 20 free on either side: 568 - 40 = 528.
 */
const pages = group(
  [
    on(tabPicture('x_upLvBtn'), [tabWords('x_upLv', '升级')]),
    on(tabPicture('x_detailsBtn', { x: 131 }), [tabWords('x_details', '详情')]),
    darkPlate({ x: 0, y: 44, w: 568, h: 342 }),
    scroll('x_group', [box('x_content', [], { x: 0, y: 0, w: 528, h: 10 })], { x: 20, y: 62, w: 528, h: 306 }),
  ],
  { w: 568, h: 386 },
);

export default popup({ title: '技能', w: 640 }, [
  head,
  scroll(
    'x_infoBox',
    [richText('x_info', '对敌方前排造成相当于攻击 180% 的伤害。', { wraps: true, x: 0, y: 0, w: 568, leading: 8 })],
    {
      h: 80,
    },
  ),
  pages,
]);
