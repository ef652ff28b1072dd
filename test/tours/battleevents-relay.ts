/*
 * Plays a whole run of the relay event, from the start screen back to the start screen. The first
 * match is spelled out step by step for its pictures, and the two helpers then repeat the same
 * path without them until the run can be settled. The button x_fightBtn carries the run forward at
 * each stage: it opens the draft, confirms it, leads to the line-up and finally settles.
 */
import { type Tourist, tour } from '../browser/tour.ts';

/**
 * Expects the run's screen and stops at the opponent, before the battle. The second team needs no
 * placing of its own here, only the step to it before saving.
 */
async function fights(tourist: Tourist): Promise<void> {
  await tourist.tap('x_fightBtn');
  await tourist.tap('下一队');
  await tourist.tap('x_btnSave');
  await tourist.sees('重新匹配');
}
/**
 * Takes over where fights ends. The pattern allows a single digit of losses, as in "2胜 1败".
 */
async function seesResult(tourist: Tourist): Promise<void> {
  await tourist.tap('开 战');
  await tourist.hurriesUntil(/胜 \d败/);
}

/** Drafts heroes, places two teams, and fights until the run can be settled; looks at ranks, awards and past runs. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance9');
  await tourist.drag({ x: 640, y: -145 }, { x: 100, y: -145 });
  await tourist.tap('tab481');
  await tourist.sees('开 始');
  await tourist.picture('start');
  await tourist.tap('x_winBtn');
  await tourist.picture('winAwards');
  await tourist.closePopUp();
  await tourist.tap('x_rankBtn');
  await tourist.sees(/^我的|活动排行/);
  await tourist.picture('ranking');
  await tourist.closePopUp();
  await tourist.tap('x_shareBtn');
  await tourist.picture('pastRuns');
  await tourist.tap('详 情', { nth: 1 });
  await tourist.picture('pastRun');
  await tourist.tap('分 享');
  await tourist.picture('share');
  await tourist.tap('世界频道');
  await tourist.closePopUp();
  await tourist.closePopUp();

  await tourist.tap('x_fightBtn');
  for (const pool of [1, 2, 3]) await tourist.tap('x_hero1', { nth: pool });
  await tourist.picture('draft');
  // The drag uncovers the lower part of the draft, where the x_hero2 cards are picked next.
  await tourist.drag({ x: 360, y: 700 }, { x: 360, y: 100 }, { rests: true });
  await tourist.tap('后援');
  await tourist.picture('draftBelow');
  for (const pool of [0, 1, 2]) await tourist.tap('x_hero2', { nth: pool });
  await tourist.picture('drafted');
  await tourist.tap('x_fightBtn');
  await tourist.sees('挑 战');
  await tourist.picture('run');

  await tourist.tap('x_fightBtn');
  await tourist.tap('x_btnBattle');
  await tourist.picture('firstTeam');
  await tourist.tap('下一队');
  await tourist.waits(600);
  await tourist.tap('x_btnBattle');
  await tourist.picture('secondTeam');
  await tourist.tap('x_btnSave');
  await tourist.tap('重新匹配');
  await tourist.sees('已重新匹配1次');
  await tourist.picture('opponent');
  await tourist.tap('开 战');
  await tourist.sees('AutoFight');
  await tourist.picture('fight');
  await tourist.hurriesUntil(/胜 \d败/);
  await tourist.picture('result');
  await tourist.tap('确 定');
  // The question after this is answered at once, so the run's screen must be up first, or an
  // offered hero could be missed.
  await tourist.sees('x_fightBtn');
  if (await tourist.isShown('招 募')) {
    await tourist.tap('x_refreshBtn');
    await tourist.picture('otherSpoils');
    await tourist.tap('x_hero2');
    await tourist.picture('spoils');
    await tourist.tap('招 募');
    await tourist.seesNo('招 募');
  }
  await tourist.picture('afterMatch');

  // The number of matches isn't fixed, so the loop goes by the settle button, whose label may or
  // may not have a space inside.
  while (!(await tourist.isShown(/^结 ?算$/))) {
    await fights(tourist);
    await seesResult(tourist);
    await tourist.tap('确 定');
    await tourist.sees('x_fightBtn');
    // Further heroes are turned down, as an open offer would cover the button for the next match.
    if (await tourist.isShown('招 募')) await tourist.closePopUp();
  }
  await tourist.picture('over');
  await tourist.tap('x_fightBtn');
  await tourist.sees('恭喜获得');
  await tourist.picture('award');
  await tourist.closePopUp();
  await tourist.sees('开 始');
});
