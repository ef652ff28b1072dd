/*
 * Announces one gained skill in a popup: a lettered title, then the icon, the name and a centred
 * description of up to three lines.
 */
import { image, inset, label, popup, richText } from '../../kit/index.ts';
import { pictureTitle } from '../../shared/heroStage.ts';

/**
 * Describes a title picture by its word; the map below pairs two further paths with words of their
 * own.
 */
const titled = (word: string) => ({ kind: 'lettering', word }) as const;

/** A skill or a talent that a hero has just gained. */
export default popup({ paper: 'x_paper' }, [
  pictureTitle('Hero/img_heroSkill_type_1.png', {
    ...titled('技能解锁'),
    also: { 'Hero/img_heroSkill_type_2.png': titled('技能提升'), 'Hero/img_heroSkill_type_3.png': titled('天赋解锁') },
  }),
  image('x_icon', 'image/SkillIcon/skill12.png', { centerX: 0, w: 128 }),
  label('x_name', '九天惊雷', { style: 'name', size: 28, align: 'center' }),
  inset(
    richText('x_info', '对敌方前排造成相当于攻击 180% 的伤害。', {
      size: 22,
      align: 'center',
      valign: 'middle',
      lines: 3,
      w: 448,
    }),
  ),
]);
