/*
 * Plays the guide from the first words to the farewell, as a new player would. Nearly every step
 * waits for certain words and then taps the target that goes with them, so the texts here must
 * stay in the order in which the guide speaks. Helpers hold the sequences that recur, and some of
 * them end in the middle of a fight, so that the caller can decide how it goes on.
 */
import { type Tourist, tour } from '../browser/tour.ts';

/** Taps where the hand points, once the guide says these words. */
async function follow(tourist: Tourist, words: string, target: string, picture?: string): Promise<void> {
  // The words come first, because a target may be on the screen before the guide has got to it.
  // The picture is taken before the tap, while the words still show.
  await tourist.hurriesUntil(words);
  if (picture) await tourist.picture(picture);
  await tourist.tap(target);
}

/**
 * For talk that has no target: waits until the last words have come, takes the picture and skips
 * the rest.
 */
async function listen(tourist: Tourist, lastWords: string, picture: string): Promise<void> {
  await tourist.hurriesUntil(lastWords);
  await tourist.picture(picture);
  await tourist.tap('跳过');
}

/**
 * Starts a fight from the road and returns while it's running. The caller has to bring it to its
 * end, with `takeWin`.
 */
async function challenge(tourist: Tourist): Promise<void> {
  await follow(tourist, '有妖物拦路', 'guide001');
  await follow(tourist, '阵容已备', 'guide003');
}

/**
 * Closes a won fight, once the guide has praised it.
 */
const takeWin = (tourist: Tourist, picture?: string) => follow(tourist, '赢得漂亮', 'guideWin', picture);

/**
 * Differs from `challenge` in that the guide still explains the line-up, a skill and the automatic
 * fight, each with a step of its own. It takes its own win at the end.
 */
async function firstFight(tourist: Tourist): Promise<void> {
  await tourist.tap('踏上仙途');
  await tourist.tap('x_nextImg');
  await tourist.hurriesUntil('把他们寻回来？');
  await tourist.picture('choice');
  await tourist.tap('义不容辞！');
  await tourist.tap('跳过');
  await follow(tourist, '妖物就在城外', 'adventure', 'bar');
  await follow(tourist, '有妖物拦路', 'guide001', 'road');
  await follow(tourist, '各就各位', 'guide010', 'lineup');
  await follow(tourist, '阵容已备', 'guide003');
  await follow(tourist, '选一个技能', 'guidSkill1', 'skill');
  await follow(tourist, '开启自动战斗', 'AutoFight');
  await listen(tourist, '更厉害的。', 'first-win');
  await takeWin(tourist, 'result');
}

/**
 * Leaves the road for the city, recruits a hero and comes back to deploy him. The fight that
 * follows isn't started by `challenge`, because the deployment comes between its two steps.
 */
async function recruit(tourist: Tourist): Promise<void> {
  await follow(tourist, '先回主城', 'cityBtn');
  await follow(tourist, '封将台可以招募', 'guide014', 'altar');
  await follow(tourist, '试试手气', 'guide015', 'recruit');
  await follow(tourist, '点击屏幕继续', '点击屏幕继续');
  await follow(tourist, '点这里继续', 'x_okBtn', 'recruited');
  await follow(tourist, '继续上路', 'adventure');
  await follow(tourist, '有妖物拦路', 'guide001');
  await follow(tourist, '让他上阵', 'guide002', 'deploy');
  await follow(tourist, '阵容已备', 'guide003');
  await takeWin(tourist);
}

/**
 * Leads to a deployed hero, does one thing there and returns to the road. It ends with a fight
 * under way: after the first visit two talks interrupt it, after the second it's simply won.
 */
async function visitHero(tourist: Tourist, words: string, target: string, picture: string): Promise<void> {
  await follow(tourist, '你的伙伴', 'guide006');
  await follow(tourist, '选一位上阵的英雄', 'guideHero');
  await follow(tourist, words, target, picture);
  await follow(tourist, '继续上路', 'adventure');
  await challenge(tourist);
}

/** All that a new player is led through. */
export default tour({ as: 'beginner', guided: true }, async (tourist) => {
  await firstFight(tourist);
  await recruit(tourist);

  await visitHero(tourist, '给英雄升级', 'guide008', 'level');
  await listen(tourist, '闯我青竹林！', 'ambush');
  await listen(tourist, '在此放肆？', 'helper');
  await takeWin(tourist);

  await visitHero(tourist, '一键穿上', 'guide009', 'equipment');
  await takeWin(tourist);

  await follow(tourist, '存在宝箱里', 'guide016', 'chest');
  await follow(tourist, '记得常来领取', 'guide017', 'income');
  await tourist.sees('获得奖励');
  await tourist.tap('smallPanelBack');
  await challenge(tourist);
  await takeWin(tourist);

  await follow(tourist, '去领奖吧', 'guide018');
  await follow(tourist, '不知该做什么时', 'guideTask', 'task');
  await tourist.sees('恭喜获得');
  await tourist.tap('smallPanelBack');
  // The award must be gone before the guide's next words, because the same close button is tapped
  // again there.
  await tourist.seesNo('恭喜获得');
  await follow(tourist, '点这里继续', 'smallPanelBack', 'close');
  await listen(tourist, '都已经学会了。', 'farewell');
  // The new feature and the new level are told only when the story has ended.
  await tourist.sees('新功能开启');
  await tourist.picture('level');
  await tourist.tap('smallPanelBack');
  await tourist.sees('首充礼包');
  await tourist.tap('smallPanelBack');
});
