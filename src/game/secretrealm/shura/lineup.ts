/** The line-up of the shura battlefield, which earns stars beside winning. */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { byPower } from '../../lineup/draft/oneKey.ts';
import { allHeroes, type Team } from '../../lineup/draft/team.ts';
import type { Condition } from '../../lineup/mode.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { defenceLineup } from '../../lineup/modes/owned.ts';
import { levelRow, levelWords } from './levels.ts';
import { countFor, demandOf, getFiveHero, isTask, tasksOfLevel } from './starTasks.ts';

/** The number by which the lead character's service knows the talismans of this line-up. */
export const SHURA_LINEUP = 8;

const KEY = HeroDmblCMD.HEROFJXLZC;
const shura = () => getInstance('ShuraBattlefieldService');
const tasks = () => tasksOfLevel(shura().selectPass);

/** The level's star tasks that a line-up alone can meet. */
const starConditions = (team: Team<HeroInfo>): Condition[] =>
  tasks().flatMap((task) => {
    const demand = demandOf(task);
    if (!demand) return [];
    const heroes = allHeroes(team);
    const progress = `${countFor(heroes, demand)}/${demand.bound}`;
    return [{ text: task.conditionType, progress, isMet: isTask(heroes, task) }];
  });

export const shuraLineup = defenceLineup(KEY, {
  guardKey: KEY,
  talismanKind: SHURA_LINEUP,
  savedTip: 0,
  title: () => levelWords(shura().selectPass),
  record: () => shura().deployModel,
  store: (record) => shura().setDefenseMsg(record),
  candidates: (heroes, isSupport) => getFiveHero(byPower(heroes), isSupport, tasks()),
  conditions: (team) => starConditions(team as Team<HeroInfo>),
  // If the level has several conditions, they take the enemy's place on the board.
  enemy: () =>
    tasks().filter(demandOf).length > 1
      ? undefined
      : npcSide(levelRow(shura().selectPass)?.npc ?? '', (id) => Table.get('shuraNpcConfig', id)),
  afterSave: () => shura().fight(),
});
