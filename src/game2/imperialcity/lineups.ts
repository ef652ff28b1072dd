/** The boards on which the player arranges his attack teams and his defence teams. */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { HeroDmblCMD } from '../../game/common/HeroDmblCMD.ts';
import { heroLvSort } from '../../game/lineup/draft/oneKey.ts';
import { TEAM_SIZE } from '../../game/lineup/draft/team.ts';
import { npcSide } from '../../game/lineup/modes/enemies.ts';
import { hiddenTeam, skipTick } from '../../game/lineup/modes/extras.ts';
import { type OwnedMode, ownedPool } from '../../game/lineup/modes/owned.ts';
import { setLineup } from '../../game/lineup/modes/teamSet.ts';
import { targetSide } from '../../game/lineup/shownTeams.ts';
import { TIP } from '../../game/lineup/tips.ts';
import { guardOf, npcTeamOf, placeKind } from './places.ts';
import { type SetType, setType } from './teams.ts';

const city = () => getInstance2('HuangChengZbService');
const store = () => getInstance2('HuangChengZbDmblService');

/**
 * Builds what the attack and defence boards share: sizes, talismans and stored records. Later
 * entries of `mode` replace the shared ones, which is how each board gets its own title and way of
 * sending.
 */
const teamsOf = (type: SetType, mode: Pick<OwnedMode, 'title'> & Partial<OwnedMode> & Sending): OwnedMode =>
  setLineup({
    key: HeroDmblCMD.HEROFJHCZB,
    // A function, so the set is looked up at each use and not when this module is loaded.
    set: () => store().sets[type],
    sizes: () => Array<number>(city().teamNum).fill(TEAM_SIZE),
    hasSupport: () => getInstance('PublicGame2Fun').supportIsCanOpen(),
    sendTalismans: (team, talismans) => store().saveSkill(type, team, talismans),
    machine: {
      // Boards count teams from 0, the request from 1: the second team has index 1 and is sent as
      // 2.
      target: (team) => ({ teamType: team + 1, WZState: type }),
      // Any state other than attack is stored with the defence.
      store: (record, { type: team, state }) =>
        store().sets[state === setType.attack ? setType.attack : setType.defence].storeOne(team, record),
    },
    ...mode,
  });
type Sending = Pick<Parameters<typeof setLineup>[0], 'send'>;

const hidden = hiddenTeam({
  chosen: () => store().chosen,
  // The choice is stored before the event goes out, so listeners already read the new one.
  choose(team) {
    store().hide(team);
    Message.send(MsgCMD.HUANGCHENGZB_CONCEAL);
  },
  event: MsgCMD.HUANGCHENGZB_CONCEAL,
});

export const defenceTeams = teamsOf(setType.defence, {
  title: () => T.HUANGCHENGZB_DEFEND,
  told: () => store().told,
  send: (teams) => store().saveDefence(teams),
  savedTip: TIP.saved,
  // A team can be hidden only in contests with three teams a side.
  extraBox: () => (city().teamNum === 3 ? hidden() : undefined),
});

/** The friends' heroes who can fight for the challenged place. Some places allow none. */
const loans = () =>
  city().fights.getConfigById()?.type === placeKind.loans ? getInstance2('HCZBFriendSupportService').loans() : [];

export const attackTeams = teamsOf(setType.attack, {
  title: () => city().fights.getConfigById()?.name ?? '',
  // Borrowed heroes come first, in reverse order, then the player's own, sorted.
  pool: () => [...loans().reverse(), ...ownedPool().sort(heroLvSort)],
  // A friend's hero saved for one place must not appear at a place without loans, so his slot
  // counts as empty there.
  heroAt(heroId, slot, team) {
    const hero = store().heroAt(heroId, slot, team);
    return hero?.isMy || loans().length ? hero : undefined;
  },
  replacesSecondCopy: true,
  send: (teams, drafts) => store().saveAttack(teams, drafts),
  enemy(index) {
    const { teamArr } = city().fights;
    const place = city().fights.getConfigById();
    // One known team shows that a player holds the place. A gap among his teams is a hidden one
    // and gives no enemy, rather than the guards, who are used only when all entries are empty.
    if (teamArr.some(Boolean)) return teamArr[index] && targetSide(teamArr[index]);
    return place ? npcSide(npcTeamOf(place, index + 1), guardOf) : undefined;
  },
  extraBox: skipTick({ isOn: () => city().fights.isJump, toggle: () => city().fights.toggleJump() }),
  // The board closes before the fights start, so it doesn't stay open over them.
  afterSave() {
    getInstance('ViewControl').removePanel('AdChallengeControl');
    city().fights.start();
  },
});
