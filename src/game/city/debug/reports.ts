/** The reports of the debug panel. */

import { deploy } from '../../../core/deploy.ts';
import { Http } from '../../../core/Http.ts';
import { getInstance } from '../../../core/registry.ts';
import { alltime } from '../../../core/timeFormats.ts';
import type { ActivityMsg } from '../../../ui/activity/ActivityMsg.ts';
import { askAboutRun } from '../../../ui/activity/standFor.ts';

const HIGHEST_PAGE_ID = 1000;
const COMPARED = ['hp', 'atk', 'def', 'sp'] as const;

type Attributes = Record<(typeof COMPARED)[number], number>;

/** Why an activity shows no entrance; nothing when it should. */
export function diagnose(run: ActivityMsg): string | undefined {
  // The tests run from the outside in, and the first that fails gives the answer. The last two
  // need the page that the search before them has found.
  const { activityId: id } = run;
  if (!run.isOpen()) return `活动id：${id} 未到开放时间：${alltime(run.realStartTime)}`;
  if (!Object.values(getInstance('AllActivityService').idInfo).some((ids) => ids.includes(id))) {
    return `活动id：${id} 未配置入口，先检查activityShowIdConfig中activity_id字段是否含有${id},有的话记录id，并检查activityShowConfig中entrance_id字段是否含有此id`;
  }
  const page = getInstance('ActivityControl').getModelByActiviId(id);
  // Both texts mean that no page was found. The id only decides which hint is given: 9035 is above
  // the limit, 999 is not.
  if (!page) return id > HIGHEST_PAGE_ID ? `活动id:${id} 超过1000，填入小于1000的数` : `活动id：${id} 前端未录入Model`;
  if (!askAboutRun(page, id, run, (it) => it.isCanOpen(true, false))) return `活动id：${id} 功能开放条件未满足`;
  if (!askAboutRun(page, id, run, (it) => it.setOpenFun())) return `活动id：${id} 前端条件限制，前端检查setOpenFun`;
  return undefined;
}

/**
 * Cuts and doesn't round: 100.129 becomes 10012.
 */
const hundredths = (value: number): number => Math.trunc(value * 100);

/** A line for each attribute in which client and server differ. */
export function differences(client: Attributes, server: Partial<Attributes> = {}): string[] {
  // Compares the uncut values, so a difference below a hundredth still gives a line, which may end
  // in 0.
  return COMPARED.filter((key) => client[key] !== server[key]).map((key) => {
    const [ours, theirs] = [client[key], server[key] ?? 0];
    // Subtracts whole hundredths to keep binary fractions out of the text: (10012 - 9900) / 100
    // gives 1.12.
    const by = Math.abs(hundredths(ours) - hundredths(theirs)) / 100;
    return `${key} ${ours} ${theirs} 比后端${ours > theirs ? '多' : '少'}${by}`;
  });
}

/** Writes to the console where the deployed heroes' attributes differ from the server's. */
export function testPower(): void {
  const address = deploy.httpHead + getInstance('LogInService').server_adress + deploy.serviceName;
  // Runs when the server has answered. A hero missing in the reply is compared with an empty
  // record, so each of his four attributes gets a line against 0.
  const compare = (reply: Record<string, Attributes>): void => {
    for (const hero of getInstance('HeroService').getBattleHeroInfo()) {
      console.log(`${hero.heroId} ${hero.getName()}`);
      for (const line of differences(hero, reply[`heroAtt${hero.heroId}`])) console.log(line);
    }
    console.log(reply);
  };
  Http.send('admin/updateFightNum', { userId: getInstance('UserDataModel').user_id }, compare, null, null, address);
}
