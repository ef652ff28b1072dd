/** The line-up of a trial, in which one hero may be a friend's. */
import { getInstance } from '../../../core/registry.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import type { LineupKey } from '../../common/HeroDmblCMD.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { slotOf, type Team, type TeamFields } from '../../lineup/draft/team.ts';
import { defenceLineup, type OwnedMode } from '../../lineup/modes/owned.ts';
import { withLoan } from '../../lineup/modes/trials.ts';
import type { SupportList } from './SupportList.ts';
import type { TrialTeam } from './TrialTeam.ts';

interface TrialLineup extends Partial<OwnedMode> {
  key: LineupKey;
  /** The number by which the server and the lead character's talismans know this line-up. */
  talismanKind: number;
  fightType: number;
  trial(): { team: TrialTeam; support: SupportList };
  /** Sends a team with a friend's hero in it. The reply tells only where he stands, as "position:heroId". */
  sendWithLoan(
    fields: TeamFields & { battleArray: string },
    saved: (reply: { battleArray: string }) => boolean,
  ): Promise<boolean>;
  /** Asks for the fight, once the line-up has closed. */
  begin(): void;
}

export function trialLineup({ key, fightType, trial, sendWithLoan, begin, ...mode }: TrialLineup): OwnedMode {
  const loanOf = () => trial().support.loan;

  function send(fields: TeamFields, keep: (record: DeployInfo) => void, team: Team<HeroInfo>): Promise<boolean> {
    const hero = loanOf()?.hero;
    const slot = hero && slotOf(team, hero);
    if (!hero || !slot) {
      return getInstance('HeroDmblService').unifySaveMsg(key, fields, (record) => {
        keep(record);
        trial().team.setJieYongMsg('');
      });
    }
    return sendWithLoan({ ...fields, battleArray: `${slot}:${hero.heroId}` }, ({ battleArray }) => {
      keep({ ...trial().team.savedRecord(), heroRaceEffect: '', heroSupportId: 0, ...fields });
      trial().team.setJieYongMsg(battleArray);
      return true;
    });
  }

  return defenceLineup(key, {
    ...withLoan(loanOf, () => trial().team.battleArray),
    // Waits for the friends' heroes, because otherwise the borrowed one would be missing in the line-up.
    told: () => trial().support.told,
    guardKey: key,
    hasSupport: () => getInstance('HeroService').getSupportByFightType(fightType),
    record: () => (trial().team.isSaved ? trial().team.savedRecord() : undefined),
    store: (record) => trial().team.setDefenseMsg(record),
    send,
    afterSave() {
      getInstance('ViewControl').removePanel('AdChallengeControl');
      begin();
    },
    ...mode,
  });
}
