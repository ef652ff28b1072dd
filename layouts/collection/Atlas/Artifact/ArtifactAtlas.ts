import { box, figurePanel, group, image, inset, label, list, roomGround } from '../../../kit/index.ts';
import { CODEX_TABS } from '../../../shared/codex.ts';
import { roundButton } from '../../../shared/heroStage.ts';

/** All relics, and the chosen one with its skill. */
export default figurePanel(
  { ground: roomGround('treasury'), title: { as: 'x_name', text: '九霄雷音鼓' }, window: CODEX_TABS },
  [
    box('x_imageBox', [], { x: 360, bottom: 230, w: 1, h: 1 }),
    roundButton('x_attTipBtn', '属性', 'tied-scroll:paper', { x: 24, y: 80, w: 68 }),
    roundButton('x_sourceBtn', '获取', 'treasure-map:paper', { right: 24, y: 80, w: 68 }),
    label('x_count', '已收集 6/6', { bold: true, x: 24, bottom: 8 }),
    label('x_fragments', '碎片 120/40', { bold: true, right: 24, bottom: 8 }),
  ],
  [
    group(
      [
        label('x_text', '鼓声一响，九霄皆闻。', { style: 'caption', align: 'center', x: 16, y: 12, w: 632 }),
        image('x_skillIcon', 'image/SkillIcon/skill12.png', { x: 16, y: 56 }),
        label('x_skillName', '九霄雷音', { style: 'name', x: 138, y: 54 }),
        label('x_skillText', '战斗开始时，为全体友方提高攻击。', { lines: 3, x: 138, y: 90, w: 506 }),
      ],
      { w: 664, h: 180 },
    ),
    inset(list('x_list', { cell: 'Atlas/Artifact/ArtifactAtlasList', rows: 1, gap: 4, h: 125 })),
  ],
);
