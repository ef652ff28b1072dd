import { popup, text } from '../../../kit/index.ts';
import { talentChoices } from '../../../shared/talentChoices.ts';

/** The ascension skills of a hero who is yet to come. */
export default popup({ title: '技能预览', w: 640 }, [
  talentChoices({ touch: true }),
  text('点击图标，查看技能详情', { style: 'caption', align: 'center' }),
]);
