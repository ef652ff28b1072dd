import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { ask } from '../../../game/common/Question.ts';
import { allHeroes, gridHeroes, writeTeam } from '../../../game/lineup/draft/team.ts';
import {
  getFiveHero,
  leadTalismans,
  mainLineup,
  type OwnedMode,
  ownedLineup,
} from '../../../game/lineup/modes/owned.ts';
import { isStored, orMainTalismans } from '../../../game/lineup/record.ts';
import { TIP } from '../../../game/lineup/tips.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';

/** The number by which the lead character's talismans know this line-up. */
export const PEAK_LINEUP = 4;

const peak = () => getInstance2('DroiyanService');

const canFight = ({ heroId }: { heroId: number }): boolean => peak().healthOf(heroId) > 0;

const { savedTip: _, ...mainTeam } = mainLineup;

/** The line-up for a challenge: the main one with its wounded heroes. Changes to it hold for one fight. */
export const peakAttack: OwnedMode = {
  ...mainTeam,
  told: () => peak().health,
  health: ({ heroId }) => peak().healthOf(heroId),
  candidates(heroes, isSupport) {
    const fit = heroes.filter(canFight);
    return getFiveHero(fit.length ? fit : heroes, isSupport);
  },
  beforeNext(team, _index, goOn) {
    const fallen = allHeroes(team).filter((hero) => !canFight(hero));
    if (!fallen.length) goOn();
    else if (!gridHeroes(team).some(canFight)) TipsControl.show(T.PEAK_ALL_FALLEN);
    else ask({ text: fillIn(T.PEAK_FALLEN, [fallen.map((hero) => hero.getName()).join('、')]), yes: goOn });
  },
  records: () => [peak().attackTeam],
  async save([team]) {
    peak().setAttack(writeTeam(team!));
    return true;
  },
  afterSave: () => peak().challengeStart(),
};

/** The defence. Saving it for the first time in a round signs the player up. */
export const peakDefence = ownedLineup({
  key: HeroDmblCMD.JUEZHANDIANFENG,
  told: () => peak().told,
  record() {
    const { isApply, deployModel } = peak();
    if (!deployModel) return undefined;
    const { saveTalisman, dressAppliance, ...team } = orMainTalismans(deployModel);
    // Talismans and machine are saved apart, which is possible before signing up, and stay for the next round.
    return { saveTalisman, dressAppliance, ...(isApply && team) };
  },
  // For a new round, the board shows the team of the player's last one.
  fallback() {
    const { deployModel } = peak();
    return isStored(deployModel) ? deployModel : getInstance('HeroDmblService').getMsg();
  },
  send: (fields) => peak().saveTeam(fields),
  saveLabel: () => (peak().isApply ? T.HERO_DMBL_LAB5 : T.PEAK_SIGN_UP),
  savedTip: TIP.defenceSaved,
  afterSave: () => getInstance('ViewControl').removePanel('HeroDmblControl'),
  talismans: leadTalismans(PEAK_LINEUP),
  machine: { store: (record) => peak().setDefenseMsg(record) },
});
