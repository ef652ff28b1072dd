/*
 * Lists the dream fights in a popup, with a text for none.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '战斗记录', w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'HeroMemory/DreamWithRobChallengeRecordItem', gap: 4, empty: '暂无战报数据' }), {
    pad: 8,
  }),
]);
