/**
 * The client without its page. It runs in a bundle (made by `index.ts`) with a copy of its own of every module, because
 * a test plays the same game in the same process.
 */
import start from '../../generated/scenes/start.json';
import { forgetAnswers } from '../../src/core/Freshness.ts';
import { getInstance } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { Table } from '../../src/core/Table.ts';
import { TimeUtil } from '../../src/core/TimeUtil.ts';
import { inBackground } from '../../src/engine/background.ts';
import { loader } from '../../src/engine/Loader.ts';
import { guard } from '../../src/engine/report.ts';
import { addScenes, type SceneSpec } from '../../src/engine/scene.ts';
import { type Attribute, allA } from '../../src/game/battle/core/FightNpcInfo.ts';
import type { UnitSetup } from '../../src/game/battle/core/setup.ts';
import type { Skill } from '../../src/game/battle/core/vocabulary.ts';
import { FightCMD } from '../../src/game/battle/FightCMD.ts';
import { rulebook } from '../../src/game/battle/FightUtils.ts';
import { ownLead } from '../../src/game/battle/leads.ts';
import { FightBuilder } from '../../src/game/battle/sides.ts';
import { forgetPlayer } from '../../src/login/reset.ts';
import { SelfProto } from '../../src/schema/SelfProto.ts';
import type { BackFightHeroInfo, Requests } from '../../src/schema/types.ts';
import '../../src/login/channel/SDKBTMEROLKVET.ts';
import '../../src/login/LogInService.ts';
import '../../src/login/UserService.ts';
import '../../src/login/packages/frame.ts';
import '../../src/login/second/Game2Main.ts';

/** A push of the login, with its body unless the stand-in failed to make it. */
type Told = readonly [command: number, body: Uint8Array | undefined];
/** Returns the reply's body at once, or nothing if it refuses the request. */
type Server = (command: number, request: Uint8Array) => Uint8Array | undefined;

addScenes(start as Record<string, SceneSpec>);
loader.load = () => {};

/** Messages without fields aren't in the schema. */
const read = (command: number, body: Uint8Array): object =>
  `S${command}` in SelfProto ? SelfProto.decode(body, `S${command}` as 'S10002') : {};

export function setTables(archive: Uint8Array): void {
  Table.setConfig(SelfProto.decode(archive, 'allConfig'));
}

/** Logs a player in: the client forgets the last one and takes `told`, all that a login tells at that time. */
export function enter(told: Iterable<Told>, server: Server, time: number): void {
  forgetPlayer();
  TimeUtil.setServiceTime(time);
  forgetAnswers();
  /** Requests that the client makes meanwhile. They leave when the login is over. */
  const waiting: (() => void)[] = [];
  const ask = (command: number, params: object | null | undefined, handler: unknown, owner: unknown): void => {
    waiting.push(() => {
      const reply = server(command, SelfProto.encode(command as keyof Requests, params ?? {}));
      if (reply && typeof handler === 'function') handler.call(owner, read(command, reply), params ?? {});
    });
  };
  type Fields = object | null | undefined;
  Object.assign(SocketControl, {
    send: ask,
    sendChoice: ask,
    fetch: (command: number, handler: unknown, owner: unknown, fields: Fields | (() => Fields)) =>
      ask(command, typeof fields === 'function' ? fields() : fields, handler, owner),
    tell: () => {},
  });
  inBackground(() => {
    for (const [command, body] of told) {
      if (!body) continue;
      const listener = SocketControl.addListenerInfo.get(command);
      guard(`push ${command}`, () =>
        listener?.handler.call(listener.thisObj, read(command, body) as never, listener.params as never),
      );
    }
    getInstance('PublicGame2Fun').catchUp();
    for (const leave of waiting) guard('reply', leave);
  });
}

/** The heroes of a line-up, "position:heroId" pairs, as they go into a fight of the adventure. */
export function fightersOf(formationMsg: string, formationId = 0): OwnFighter[] {
  const heroes = getInstance('HeroService');
  const lineup = { formationId, formation: formationMsg, heroSupportId: 0, dressAppliance: 0 };
  getInstance('HeroDmblService').getMsgCall(lineup);
  heroes.initHeroPower(heroes.getBattleHeroInfo());
  const { units } = new FightBuilder(FightCMD.ADVENTURE).initByCheckPoint(1);
  return units.filter(({ camp }) => camp === 0).map(asSent);
}

const idsOf = (skills: readonly Skill[]): number[] => skills.map(({ id }) => id);
const attributesOf = (data: Record<Attribute, number>) =>
  Object.fromEntries(allA.map((key) => [key, data[key]])) as Record<Attribute, number>;

/** What the player has in every fight, whatever its line-up: his lead, and the skills of mount and support hero. */
export function companyOf() {
  const lead = ownLead(rulebook(), FightCMD.ADVENTURE).data!;
  return {
    lead: attributesOf(lead),
    mountSkills: idsOf(lead.skills),
    supportSkills: idsOf(getInstance('PublicGame2Fun').supportGetFightSkill()),
  };
}

/** Fields that only NPCs fill: units of the computer with a design of their own. */
type OfNpcs = 'lv' | 'name' | 'skillId' | 'ratio' | 'isBoss';
export type OwnFighter = Omit<BackFightHeroInfo, OfNpcs>;

function asSent({ position, data }: UnitSetup): OwnFighter {
  const { heroId, lv, skills, showSkill, autofight, hp } = data;
  const { userId, heroStar, skinId } = getInstance('HeroService').getHeroDataById1(heroId)!;
  return {
    id: heroId,
    heroId,
    heroLv: lv,
    heroStar,
    heroSkin: skinId,
    userId,
    positionAtt: position,
    heroSkill: showSkill.map((it) => `${it.skillId}:${it.lv}`).join('#'),
    allSkill: idsOf(skills).join('#'),
    autofight: autofight.map((family) => skills.find(({ skillId }) => skillId === family)!.id).join('#'),
    ...attributesOf(data),
    pvpDamage: data.pvpDamage,
    pvpMitigation: data.pvpMitigation,
    hp,
    nowHp: hp,
  };
}
