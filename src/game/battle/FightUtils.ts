/** Small helpers around fights, and checks of the design tables for developers. */
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';
import { SkillConfig } from '../hero/SkillConfig.ts';
import { skillsOfRow } from './core/builders.ts';
import { groupsIn, numbersIn, Rulebook } from './core/Rulebook.ts';
import { FightCMD } from './FightCMD.ts';
import type { NpcTable } from './fightTypes.ts';

const PVP: readonly number[] = [
  FightCMD.ARENA,
  FightCMD.SECRET,
  FightCMD.DAINFENGJINGJI,
  FightCMD.QIMENDUNJIA,
  FightCMD.GUILD_BOSS,
  FightCMD.GUILD_BATTLE,
  FightCMD.ME_FIGHT,
  FightCMD.KUAFUJINGJI,
];

const NPC_TABLES: readonly NpcTable[] = [
  'npcConfig',
  'babelNpcConfig',
  'arenaNpcConfig',
  'secretRankNpcConfig',
  'crossBossNpcConfig',
  'npcChallengeConfig',
  'npcYinyuanConfig',
  'npcTrialConfig',
];

/** The game's design tables, for the rules. */
export const rulebook = (): Rulebook => new Rulebook({ get: Table.get, skillAt: SkillConfig.getBySkillIdAndLv });

export const FightUtils = {
  isPvp: (fightType: number): boolean => PVP.includes(fightType),

  /** The pivot of a frame animation: `size` is "x:y" of the point in its frames that stands on the unit's feet. */
  getEffectWH({ size }: Pick<Row<'effectConfig'>, 'size'>): { w: number; h: number } {
    const [w = 0, h = 0] = numbersIn(size.replace('#', ':'), ':');
    return { w, h };
  },

  /** Heroes whose automatic order names a skill that they don't have. */
  test: (): string[] =>
    Table.getAll('heroConfig').flatMap(({ id, skill, autofight }) => {
      const known = groupsIn(skill).flat();
      const unknown = groupsIn(autofight).filter(([family]) => !known.includes(family!));
      return unknown.map(([family]) => `heroConfig ${id}: no skill ${family}`);
    }),

  /** NPCs whose automatic order names a skill that they don't have. */
  testNpc(): string[] {
    const book = rulebook();
    return NPC_TABLES.flatMap((table) =>
      Table.getAll(table).flatMap((npc) => {
        const { skills, autofight, skillVal } = skillsOfRow(book, npc);
        const unknown = autofight.filter((id) => !skills.some((skill) => skill[skillVal] === id));
        return unknown.map((id) => `${table} ${npc.id}: no skill ${id}`);
      }),
    );
  },

  /** The names of the heroes whose skills reach a buff of this type. */
  getHeroByBuffType(type: number): string[] {
    const book = rulebook();
    const reaches = (family: number): boolean =>
      SkillConfig.getAllLvDataById(family)
        .flatMap((skill) => book.getArrBySkillLogic(skill.skillLogic))
        .flatMap((logic) => book.listsOf(logic).mainBuffs.flat())
        .some((mainBuff) => book.recordsOf(mainBuff).some((record) => record.type === type));
    const heroes = Table.getAll('heroConfig').filter(({ skill }) =>
      groupsIn(skill).some(([family]) => reaches(family!)),
    );
    return heroes.map(({ name }) => name);
  },
};
