import { inset, list, popup } from '../../kit/index.ts';

/** Awards for the number of challenges. */
export default popup({ title: '挑战奖励', w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'ChallengeTrial/ChallengeTrialLookItem', gap: 4 }), { pad: 8 }),
]);
