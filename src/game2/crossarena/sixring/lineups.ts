/** The boards on which the player arranges his three attack teams and his three defence teams. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { ask } from '../../../game/common/Question.ts';
import type { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import { isUnlocked, ownSlots } from '../../../game/lead/actor/ownSet.ts';
import { hasTalismans } from '../../../game/lineup/board/sideBoxes.ts';
import { allHeroes, sumOfPower, type Team } from '../../../game/lineup/draft/team.ts';
import { npcSide } from '../../../game/lineup/modes/enemies.ts';
import { hiddenTeam, skipTick } from '../../../game/lineup/modes/extras.ts';
import type { OwnedMode } from '../../../game/lineup/modes/owned.ts';
import { setLineup } from '../../../game/lineup/modes/teamSet.ts';
import { SUPPORT_SLOT } from '../../../game/lineup/record.ts';
import { targetSide } from '../../../game/lineup/shownTeams.ts';
import { TIP } from '../../../game/lineup/tips.ts';
import { npcRowOf, teamRowOf } from './npcs.ts';
import { npcTeamOf, type SetType, setType } from './teams.ts';

const fights = () => getInstance2('LDLTFightService');
const hasSupport = (): boolean => getInstance('PublicGame2Fun').supportIsCanOpen();

/**
 * Counts as a gap only if the player could fill it: at least one appliance must have a skill and
 * an activated stage.
 */
const lacksMachine = ({ machine }: Team): boolean =>
  machine <= 0 &&
  getInstance2('ApplianceService')
    .getAppInfoAll()
    .some((it) => it.getSkillId() > 0 && it.getActivateStage());

const hasTalisman = (): boolean => getInstance('TalismanService').talismanArr.some((it) => it.talisman_skill > 0);
/** Whether a team wears no talisman, though the player has one and a slot is open. */
function lacksTalismans({ talismans }: Team): boolean {
  // One worn talisman is enough to end the matter, even if further slots are open. Only a team
  // whose slots are all empty, with at least one unlocked, is reported.
  const slots = ownSlots(talismans);
  const isFree = slots.every(({ talisId }) => !talisId) && slots.some(({ unlock }) => isUnlocked(unlock));
  return isFree && hasTalismans() && hasTalisman();
}

/** Before the player goes on from a team, tells him what it still lacks, and asks whether to go on. */
function askAboutGaps(type: SetType) {
  // The lineup board calls this with the team being left. With no gaps goOn runs at once;
  // otherwise it is handed to the question and runs only on a yes.
  return (team: Team<HeroInfo>, index: number, goOn: () => void, spare: readonly HeroInfo[]): void => {
    // Each check yields its text or false, and the filter drops the false ones. An empty support
    // slot counts only while spare heroes remain to fill it.
    const gaps = [
      lacksMachine(team) && T.LDLT3,
      lacksTalismans(team) && T.FABAO,
      hasSupport() && !team.slots.has(SUPPORT_SLOT) && spare.length > 0 && T.LDLT4,
    ].filter(Boolean);
    // The index counts from 0, so 2 is the third and last team. Only there does the question
    // differ between defence and attack; the text itself shows index + 1.
    const isLast = index === 2;
    const question = isLast ? (type === setType.defence ? T.LDLT5 : T.LDLT7) : T.LDLT6;
    if (!gaps.length) goOn();
    else ask({ text: `${T.DI}${index + 1}${T.LDLT2}${gaps.join('、')}，${T.LDLT8}${question}`, yes: goOn });
  };
}

const teamsOf = (type: SetType, mode: Partial<OwnedMode>): OwnedMode =>
  setLineup({
    key: HeroDmblCMD.HEROFJLDLT,
    told: () => ({ isKnown: fights().isTold(type), ask: () => fights().load(type) }),
    set: () => fights().sets[type],
    send: (teams) => fights().saveMsgLDLT(type, teams),
    // The first two arguments are passed over: the talismans of all teams are saved together, not
    // those of the changed team alone.
    sendTalismans: (_team, _talismans, all) => fights().saveSkill(type, all),
    hasSupport,
    power: (team) => sumOfPower(allHeroes(team)),
    beforeNext: askAboutGaps(type),
    machine: {
      // Teams count from 0 on the board but from 1 in this request, so team 0 goes out as teamType
      // 1. The set type travels along as WZState.
      target: (team) => ({ teamType: team + 1, WZState: type }),
      // The reply is filed by its own state and not by the type of this mode, so either mode can
      // store it for both sets. Any state other than defence lands in the attack set.
      store: (record, { type: team, state }) =>
        fights().sets[state === setType.defence ? setType.defence : setType.attack].storeOne(team, record),
    },
    ...mode,
  });

export const defenceTeams = teamsOf(setType.defence, {
  title: () => T.LDLT_DEFEND,
  savedTip: TIP.saved,
  extraBox: hiddenTeam({
    chosen: () => fights().ycTeamNum,
    choose: (team) => fights().setYcTeamNum(team),
    event: MsgCMD.LDLT_HIDE_SELFTEAM,
  }),
});

export const attackTeams = teamsOf(setType.attack, {
  title: () => T.LDLT_ATTACK,
  // A computer target's teams come from the config, where the board's index 0 asks for team 1. A
  // real player's teams come from tarfsDeploy, and nothing is shown at an index that has no team
  // there.
  enemy(index) {
    const row = teamRowOf(fights().tarUserId);
    if (row) return npcSide(npcTeamOf(row, index + 1), npcRowOf);
    const team = fights().tarfsDeploy[index];
    return team && targetSide(team);
  },
  extraBox: skipTick({ isOn: () => fights().isJump, toggle: () => fights().toggleJump() }),
  // Saving the attack teams leads straight on to the challenge, so the panel is removed before the
  // preparation begins.
  afterSave() {
    getInstance('ViewControl').removePanel('AdChallengeControl');
    fights().fightPrepare();
  },
});
