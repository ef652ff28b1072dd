/*
 * Shows a poster, a greeting and one button.
 */
import { button, group, picture, popup, text } from '../../kit/index.ts';

/**
 * Five lines with the blank one, which must fit the group's height of 180.
 */
const words = '云海之上，九重天阙。\n昔年天门崩裂，群英散落人间。\n\n如今你自凡尘踏云而来，\n愿与旧友重聚，再叩天门。';

/** Greets those who come for the first time. */
export default popup({ title: '初临云阙', foot: [button('btn', 'yellow', '踏上仙途')] }, [
  picture('User/newUserPoster.jpg', { kind: 'poster', w: 488, h: 200 }),
  group([text(words, { size: 22, align: 'center', x: 0, y: 0, w: 488 })], { w: 488, h: 180 }),
]);
