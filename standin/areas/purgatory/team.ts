/** The line-up of a trial, in which a friend's hero may stand, and who fights for it. */
import { allA } from '../../../src/game/battle/core/FightNpcInfo.ts';
import type { LineupKey } from '../../../src/game/common/HeroDmblCMD.ts';
import type { TeamFields } from '../../../src/game/lineup/draft/team.ts';
import { readSeats, SUPPORT_SLOT, writeSeats } from '../../../src/game/lineup/record.ts';
import { type Player, part, refuse, rowOf } from '../../area.ts';
import type { Fighter } from '../battle/fights.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { checkedSet } from '../lead/actor.ts';
import { checkedTeam, lineups, noLineup } from '../lineup/lineups.ts';
import type { supportDesk } from './infernal/support.ts';

/** The hit points that earlier fights have left, by hero, and the buff of the whole team. */
interface Condition {
  hp?: Record<number, number>;
  buff: number;
}

/** Raises a fighter's attributes by the row `buff` of `talentConfig`. Wounded, he keeps his share of the hit points. */
export function withBuff(fighter: Fighter, buff: number): Fighter {
  const row = rowOf('talentConfig', buff);
  if (!row) return fighter;
  const { hpPercent: hp, atkPercent: atk, defPercent: def } = row;
  const shares: Partial<Record<string, number>> = { hp, nowHp: hp, atk, def };
  const raised = (['hp', 'nowHp', ...allA] as const).map((key) => {
    const value = fighter[key] ?? 0;
    return [key, value + (key === 'nowHp' ? 0 : row[key]) + Math.ceil((value * (shares[key] ?? 0)) / 100)];
  });
  return { ...fighter, ...Object.fromEntries(raised) };
}

export function trialTeam(name: string, key: LineupKey, support: ReturnType<typeof supportDesk>) {
  /** Where the friend's hero stands, and the line-up in which he does. */
  const loan = part(name, () => ({ slot: 0, formationMsg: '' }));
  const formationOf = (player: Player): string => lineups(player)[key]?.formationMsg ?? '';
  /** 0 once the line-up was saved without the friend's hero. */
  function loanSlot(player: Player): number {
    const { slot, formationMsg } = loan(player);
    return formationMsg === formationOf(player) ? slot : 0;
  }

  return {
    loan,
    stateOf(player: Player) {
      const slot = loanSlot(player);
      const heroId = readSeats(formationOf(player)).find(([it]) => it === slot)?.[1] ?? 0;
      const deployModel = lineups(player)[key];
      return { ...(deployModel && { deployModel }), battleArray: slot ? `${slot}:${heroId}` : '' };
    },
    saveWithLoan({ formationId, formationMsg, battleArray }: TeamFields & { battleArray: string }, player: Player) {
      const [slot = 0, heroId = 0] = battleArray.split(':').map(Number);
      if (support.borrowedOf(player)?.heroId !== heroId || slot === SUPPORT_SLOT) refuse('没有借用这名英雄');
      const own = readSeats(formationMsg).filter(([it]) => it !== slot);
      const saved = checkedTeam(player, { formationId, formationMsg: writeSeats(own) }, lineups(player)[key]);
      saved.formationMsg = writeSeats([...readSeats(saved.formationMsg), [slot, heroId]]);
      lineups(player)[key] = saved;
      Object.assign(loan(player), { slot, formationMsg: saved.formationMsg });
      return { battleArray };
    },
    saveTalismans({ saveTalisman }: { saveTalisman: string }, player: Player) {
      const deployModel = lineups(player)[key] ?? noLineup();
      deployModel.saveTalisman = checkedSet(player, saveTalisman);
      lineups(player)[key] = deployModel;
      return { deployModel };
    },
    /** The team in its next fight. Heroes with 0 hit points left don't appear there. */
    fighters(player: Player, { hp = {}, buff }: Condition): Fighter[] {
      const slot = loanSlot(player);
      const borrowed = support.borrowedOf(player);
      const record = lineups(player)[key] ?? refuse('请先布置阵容');
      const own = heroesIn(player, record).filter(({ position }) => position !== slot);
      const team = [...ownFighters(player, own), ...(slot && borrowed ? [{ ...borrowed, positionAtt: slot }] : [])];
      return team.map((fighter) => withBuff({ ...fighter, nowHp: hp[fighter.heroId ?? 0] ?? fighter.hp ?? 0 }, buff));
    },
  };
}
