import { MsgCMD, MsgCMDCore } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { viewEvents } from '../../../ui/views/viewEvents.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { watchClock } from '../../common/watchClock.ts';
import { MainCityEventNewView } from '../incidents/MainCityEventNewView.ts';
import { mirrorBeside } from '../mirrorBeside.ts';
import { goTo, isPlaceOpen } from '../places.ts';
import { buildings } from './buildings.ts';
import { CityLife } from './CityLife.ts';
import { entrances, teamChampionship } from './entrances.ts';
import { RedPackets } from './RedPackets.ts';
import { sendWalkers } from './Walkers.ts';

type Entrance = (typeof entrances)[number];

/** Pixels after which a finger drags the city, and its touch isn't a tap any more. */
const DRAG_DISTANCE = 5;
/** The light behind the buildings: its weakest alpha, and the ms in which it grows or fades. */
const FAINT = 0.5;
const BREATH_MS = 1100;
/** How far the ground reaches beside the stage. Pictures farther out are only loaded for wide windows. */
const GROUND_BESIDE = 360;
/** Ms between two looks at who stands in front of whom. People walk slowly. */
const SORT_MS = 500;
const FULL_CHEST = '4jieduan';
const SECRET_REALM = 6;
const HALO = 'MainCity/inletLight.png';
const HALO_WAIT = 500;
const HALO_TURN = 1500;

/** The home of the player. */
export class MainCityUi extends sceneView('MainCity/MainCity') {
  isTouchDown = false;
  downStartX = 0;
  isMove = false;
  /** Which contests are open for the player. */
  buttleOpen = false;
  droiyanOpen = false;
  zhengbaOpen = false;
  thPeOpen = false;
  guildZbsOpen = false;
  teamZbsOpen = false;
  isOpenSecert = false;
  inLetRoute = HALO;
  readonly #life = new CityLife(this);
  readonly #packets = new RedPackets([this.redPack0, this.redPack1, this.redPack2]);
  /** The people with events in the city, in the order of the service's list. */
  events: MainCityEventNewView[] = [];
  readonly #ways = new Map<Node, () => void>();

  constructor() {
    super();
    for (const layer of [this.x_sky, this.x_farPeaks, this.x_nearPeaks]) mirrorBeside(layer);
    for (const { image, place } of buildings) {
      this[image].hitPolygon = outlineOf(this[image]);
      this.#ways.set(this[image], () => goTo(place));
    }
    for (const { button, place } of entrances) this.#ways.set(this[button], () => goTo(place));
    this.#ways.set(this.x_secretMax, () => goTo('trials'));
  }

  override init(): void {
    this.initText();
    this.refresh();
    this.changeCityPos();
    this.redPack();
    this.InitMainCityEvent();
    sendWalkers(this.x_walkSp, this.x_farWalkSp);
    this.x_longBox.addChild(DBManager.createDragonByName('MainCity/long.sk')).play(DBCMD.STAND);
    timer.every(SORT_MS, this, this.#sortWalkers);
    watchClock(this, this.#lookAround);
    this.#life.start();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.GET_ALLACTIVITY_MSG,
      MsgCMDCore.COST_PANEL,
      MsgCMD.MAIN_EVENT_GET_MSG,
      MsgCMD.RMARRIAGE_REDCHANGE,
      MsgCMD.MARRIAGE_REDPACK,
      MsgCMD.RUSH_PROP_RED,
      MsgCMD.ARENA_SHOP_RED,
      MsgCMD.ARENA_GET_MSG,
      MsgCMD.RUSH_ARENA_RED,
      MsgCMD.GUILD_BATTLE_RED,
      MsgCMD.EQUIP_FORGING_MSG,
      MsgCMD.MYSTERYSTORE_MSG,
      MsgCMD.RECRUIT_MSG,
      MsgCMD.ONHHOOK_AWARD,
    );
    viewEvents.on('popupClosed', this.#somethingClosed, this);
    this.on('press', this.#touchDown, this);
    this.on('move', this.touchMove, this);
    this.on('release', this.#touchUp, this);
  }
  override removeViewHandler(): void {
    viewEvents.offOwner(this);
    this.off('press', this.#touchDown, this);
    this.off('move', this.touchMove, this);
    this.off('release', this.#touchUp, this);
    this.#life.stop();
    this.#packets.end();
    for (const icon of this.events.splice(0)) icon.destroy();
    for (const { halo } of entrances) this.addInletTween(this[halo]);
    getInstance('MainCityDbService').removeDB();
  }

  override refreshSize(): void {
    super.refreshSize();
    if (!this.stage) return;
    const beside = Math.max(0, this.stage.x / this.stage.scaleX);
    this.#life.fit(beside);
    if (beside <= GROUND_BESIDE) return;
    this.x_west.skin = 'MainCityNew/west.png';
    this.x_east.skin = 'MainCityNew/east.png';
  }

  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.MAIN_EVENT_GET_MSG) this.InitMainCityEvent();
    else if (cmd === MsgCMD.RMARRIAGE_REDCHANGE) this.refreshOneRedPack(data);
    else if (cmd === MsgCMD.MARRIAGE_REDPACK) this.redPack();
    else if (cmd === MsgCMD.ONHHOOK_AWARD) this.showSecert();
    else if (cmd === MsgCMD.RUSH_ARENA_RED) this.rushArenaRed();
    // All other events, such as a window's closing, may come with open features or other red dots.
    else this.refresh();
  }
  #somethingClosed(): void {
    timer.callLater(this, this.refresh);
  }
  refresh(): void {
    getInstance('AntiHeavenWarSoulService').fetchOnce();
    this.changeCityBlack();
    for (const entrance of entrances) this.#showEntrance(entrance);
    this.showSecert();
  }

  /** Redraws only if a red dot or a contest has come or gone, because that starts the lights behind them anew. */
  #lookAround(): void {
    if (!this.visible) return;
    const hasChanged = ({ isOpen, hasRed, red }: (typeof buildings)[number]) =>
      this[red].visible !== (isOpen() && hasRed());
    const hasCome = (entrance: Entrance) => {
      const { picture, calls } = this.#lookOf(entrance);
      return this[entrance.button].skin !== picture || this[entrance.red].visible !== calls;
    };
    if (buildings.some(hasChanged) || entrances.some(hasCome)) this.refresh();
  }

  // ---- buildings

  initText(): void {
    for (const { name, text } of buildings) this[name].text = T[text];
  }
  /** Locked buildings have no colour and carry a lock. */
  changeCityBlack(): void {
    for (const building of buildings) {
      const { number, image, name, light } = building;
      const isOpen = building.isOpen();
      this[image].skin = `MainCityNew/img${isOpen ? '' : '_grey'}_city${number}.png`;
      if ('lock' in building) this[building.lock].skin = isOpen ? '' : 'MainCityNew/img_grey_lock.png';
      this[name].color = isOpen ? '#ffe9a6' : '#aea3b5';
      this[light].visible = isOpen;
      this.#showRed(building);
      this.#life.setOpen(number, isOpen);
    }
    for (const { flag, place } of entrances) this[flag] = isPlaceOpen(place);
    this.isOpenSecert = getInstance('OpenService').isCanOpen(SECRET_REALM, false);
    getInstance('ActivityRankService').setRankOpen();
  }
  #showRed({ isOpen, hasRed, light, red }: (typeof buildings)[number]): void {
    const waits = isOpen() && hasRed();
    this[red].visible = waits;
    this.#shine(this[light], waits);
  }
  /** The light behind a building grows and fades while its red dot is lit. */
  #shine(light: Image, waits: boolean): void {
    TweenManager.removeByTarget(light);
    light.alpha = FAINT;
    if (waits) TweenManager.get(light, { loop: true }).to({ alpha: 1 }, BREATH_MS).to({ alpha: FAINT }, BREATH_MS);
  }
  isWxzhOpen(): boolean {
    return isPlaceOpen('summons');
  }
  rushArenaRed(): void {
    for (const building of buildings) if (building.place === 'contests') this.#showRed(building);
  }
  /** The tutorial finds its targets by these names. */
  changeCityPos(): void {
    for (const { target } of buildings) this[target[0]].name = target[1];
    refreshGuide();
  }

  // ---- buttons of contests

  showTeamZBS(): void {
    this.#showEntrance(teamChampionship);
  }
  #lookOf(entrance: Entrance): { picture: string; calls: boolean } {
    const picture = this[entrance.flag] ? entrance.picture() : '';
    return { picture, calls: picture !== '' && (!('calls' in entrance) || entrance.calls(picture)) };
  }
  #showEntrance(entrance: Entrance): void {
    const [button, halo, red] = [this[entrance.button], this[entrance.halo], this[entrance.red]];
    const { picture, calls } = this.#lookOf(entrance);
    button.skin = picture;
    if (button.parent) button.parent.visible = picture !== '';
    halo.skin = calls ? this.inLetRoute : '';
    red.visible = calls;
    this.addInletTween(halo, calls);
  }
  /** Lets the light behind a contest's button turn without end, or stops it. */
  addInletTween(img: Image | undefined, isAdd = false): void {
    if (!img) return;
    img.rotation = 0;
    TweenManager.removeByTarget(img);
    const turn = () => TweenManager.get(img, { loop: true }).to({ rotation: 360 }, HALO_TURN);
    if (isAdd) TweenManager.get(img).wait(HALO_WAIT).call(turn);
  }

  /** Sorts people so that nearer ones cover those behind them. */
  #sortWalkers(): void {
    for (const layer of [this.x_walkSp, this.x_farWalkSp]) {
      for (const walker of layer.children) walker.zOrder = walker.y;
      layer.sortChildren();
    }
  }

  // ---- red packets, the secret realm's chest, and events

  redPack(): void {
    this.#packets.showAll();
  }
  refreshOneRedPack(index: number): void {
    this.#packets.show(index);
  }
  showSecert(): void {
    this.x_secretMax.visible = this.isOpenSecert && getInstance('SecretService').getAwradIcon() === FULL_CHEST;
  }
  /** Puts the people with events on their places. */
  InitMainCityEvent(): void {
    for (const [i, entry] of getInstance('MainCityEventService').getRanDomData().entries()) {
      this.events[i] ??= this.x_mainCityBox.addChild(new MainCityEventNewView());
      this.events[i].refresh(entry);
    }
  }

  // ---- touches

  override touchTapHandler({ target }: Touch): void {
    this.#packets.claim(target);
    this.#ways.get(target)?.();
  }
  #touchDown({ stageX }: Touch): void {
    this.isTouchDown = true;
    this.isMove = false;
    this.downStartX = stageX;
  }
  touchMove({ stageX }: Touch): void {
    if (!this.isTouchDown) return;
    if (Math.abs(stageX - this.downStartX) > DRAG_DISTANCE) this.isMove = true;
    if (this.isMove) this.#life.pull(stageX - this.downStartX);
  }
  #touchUp(): void {
    this.isTouchDown = false;
    this.#life.pull(0);
  }
}
registerView('MainCityUi', MainCityUi);

/** The outline in which a building takes taps: narrower at the top, and with the name plate below. */
function outlineOf({ width, height }: Node): number[] {
  const [left, right, eaves, foot] = [width * 0.06, width * 0.94, height * 0.42, height + 12];
  const [gable, otherGable] = [width * 0.3, width * 0.7];
  return [gable, 0, otherGable, 0, otherGable, eaves, right, eaves, right, foot, left, foot, left, eaves, gable, eaves];
}
