/*
 * Shows the realm screen, where figures wander and fight above an idle chest. init builds a Field
 * for the current realm, upDate1 moves it on, and the field calls back when the player's own
 * figure fells a monster, which sends an icon flying to the chest. The chest, its bar and the
 * bonus are redrawn from SecretService and do not depend on these fights. A change of realm must
 * stop the old field before the next is built.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { Image } from '../../../engine/Image.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import type { SecretInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { type DB, DBManager } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { costItems } from '../../common/cost.ts';
import type { Realm } from '../realm/SecretService.ts';
import { Field } from './Field.ts';
import type { FigureInfo, SecretIconUi } from './SecretIconUi.ts';

const FEATURE = 6;
const CHEST = 'Secret/mijingguajibaoxiang.sk';
const IDLE_BAR = 240;
/**
 * Field puts the player's figure at (720, 1000) in its layer, so a layer at -360 shows it at (360,
 * 640), the middle of a screen of 720 by 1280.
 */
const CORNER = -360;
/** Where the city stands on each map. On other maps it stays where the scene has it. */
const CITIES: readonly ({ x: number; y: number } | undefined)[] = [
  undefined,
  { x: 687, y: 961 },
  { x: 592, y: 797 },
  { x: 572, y: 760 },
  { x: 508, y: 743 },
];
/**
 * The time counts for each of the two moves, so a drop takes 1000 ms from the monster to the
 * chest.
 */
const DROP = { falls: 50, ms: 500, size: 48 } as const;

const realms = () => getInstance('SecretService');

/** The player's army in its realm, the idle chest, and the buttons to the realm's other screens. */
export class SecretAIFightUi extends sceneView('Secret/SecretAIFight') {
  #field: Field | undefined;
  #chest: DB | undefined;
  /** The stage of the chest that is shown, by how full it is. */
  #jied = '';
  /**
   * Drops still in flight, kept so that closing the view can end their tweens.
   */
  #drops = new Set<Node>();

  override init(): void {
    const realm = realms().config;
    if (!realm || this.#field) return;
    // A former field has shifted these layers while its figure walked, so they go back to the
    // start before new figures are placed.
    for (const layer of [this.boxBg, this.boxIcon, this.boxArmy]) layer.pos(CORNER, CORNER);
    this.#loadMap(realm);
    const things = costItems(realm.award).map(({ smallIcon, icon }) => smallIcon || icon);
    const figures = { own: ownFigure(), others: realms().secret_usersInfo.map(figureOf) };
    // The view itself serves as the layers, since it has the three boxes and a size. Field has
    // places for four other players and leaves out the rest.
    this.#field = new Field(this, realm, figures, (monster) => this.#drop(monster, things));
    this.x_myTxLab.text = T.MIJINGLINGYAO;
    this.x_myTxLab1.text = T.MIJINGLINGYAO1;
    this.x_myTxLab2.text = `+${numberSetting('secret_prop_add')}%`;
    this.x_tipBox.visible = false;
    getInstance('NavStuffBarControl').setStuffData(realm.nameImage, []);
    this.onhooKAward();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ONHHOOK_AWARD, MsgCMD.SECRES_AWARD, MsgCMD.SECRET_PROP, MsgCMD.SECRET_MSG);
    TimeUtil.addTimer(this);
    TimeUtil.addUpDate(this.upDate1, this);
  }
  /**
   * The field stops first, since a fight that went on could still add a drop after the set is
   * cleared. The stage is forgotten along with the chest; otherwise showChest would take the same
   * stage as already shown and create no new chest.
   */
  override removeViewHandler(): void {
    this.#field?.stop();
    this.#field = undefined;
    for (const drop of this.#drops) removeDrop(drop);
    this.#drops.clear();
    ObjectPool.push(this.#chest);
    this.#chest = undefined;
    this.#jied = '';
  }
  override recvMsg(...[event]: Received): void {
    // Compares the config objects by identity, so a message about the same realm only refreshes
    // the chest. It also starts the field if init found no realm earlier.
    if (event === MsgCMD.SECRET_MSG && realms().config !== this.#shown) this.#enterAnew();
    this.onhooKAward();
  }

  // ---- the field

  #shown: Realm | null = null;
  /** The player has entered another realm than the one on view. */
  #enterAnew(): void {
    // init returns at once while a field is set, so the old one has to be stopped and cleared
    // before the call.
    this.#field?.stop();
    this.#field = undefined;
    this.init();
  }
  #loadMap(realm: Realm): void {
    this.#shown = realm;
    this.imBg.skin = `image/Secret/secretBg${realm.map}.jpg`;
    this.x_cityImg.skin = `image/Secret/secretCity${realm.map}.png`;
    const city = CITIES[realm.map];
    if (city) this.x_cityImg.pos(city.x, city.y);
  }
  /**
   * A hidden view pauses only the wandering and the search for targets; strikes under way are
   * tweens and do not depend on this call.
   */
  upDate1(): void {
    if (this.visible) this.#field?.upDate();
  }

  /** One of the realm's things falls out of the monster and flies into the chest. */
  #drop(monster: SecretIconUi, things: readonly string[]): void {
    const drop = Object.assign(new Image(), { anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
    drop.size(DROP.size, DROP.size);
    drop.skin = things[Math.floor(Math.random() * things.length)] ?? '';
    // Monster and chest box have different parents, so both points are brought into the view's own
    // coordinates. This happens once, and later shifts of the ground do not bend the flight.
    const from = this.globalToLocal(monster.localToGlobal({ x: monster.pivotX, y: monster.pivotY }));
    const to = this.globalToLocal(this.x_gjBox.localToGlobal({ x: 0, y: 0 }));
    drop.pos(from.x, from.y);
    this.#drops.add(this.addChildAt(drop, 1));
    TweenManager.get(drop)
      .to({ y: from.y + DROP.falls }, DROP.ms)
      .to(to, DROP.ms)
      .call(() => {
        // Taken out of the set before it is destroyed, so that removeViewHandler does not destroy
        // it a second time.
        this.#drops.delete(drop);
        removeDrop(drop);
      });
  }

  // ---- the idle chest

  upDate(): void {
    this.onhooKAward();
  }
  onhooKAward(): void {
    const { onhookTime, maxTime } = realms();
    // onhookTime is in seconds and maxTime in minutes: 14400 s of 480 minutes give 240 * 14400 /
    // 28800 = 120, half the bar. Zero over zero is NaN, which becomes 0.
    this.x_conductPro.width = (IDLE_BAR * onhookTime) / (maxTime * 60) || 0;
    this.x_fntRunTime.rushFntHBox(this.x_fntBox, time(onhookTime * 1000, true), FntCMD.PROP_WHITE);
    this.x_secertRed1.visible = realms().zlRed();
    this.x_secertRed2.visible = realms().gjRed();
    this.#showChest(realms().getAwradIcon());
    this.#showBonus(realms().getPropAddTime());
  }
  #showChest(stage: string): void {
    // This runs at every refresh, and without the check the animation would start over each time.
    if (stage === this.#jied) return;
    this.#jied = stage;
    this.#chest ??= this.x_gjBox.addChild(DBManager.createDragonByName(CHEST));
    this.#chest.mouseEnabled = false;
    this.#chest.play(stage);
  }
  #showBonus(left: number): void {
    this.x_addPropBtn.skin = `Secret/secretImg${left > 0 ? 28 : 29}.png`;
    this.x_fntRunTime1.rushFntHBox(this.x_fntBox1, left > 0 ? time(left, true) : '', FntCMD.PROP_GREEN);
    if (left <= 0) this.x_tipBox.visible = false;
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    const showsBonus = target === this.x_addPropBtn && realms().getPropAddTime() > 0;
    // The bonus button toggles the tip while a bonus runs. A tap that reaches this handler with
    // another target closes the tip, and then still does what its button is for.
    this.x_tipBox.visible = showsBonus && !this.x_tipBox.visible;
    if (showsBonus) return;
    if (target === this.x_addPropBtn) views.addSmallPanel(makeView('SecretUsePropUi'));
    else if (target === this.x_awardBtn || target === this.x_awardBox) {
      views.addSmallPanel(makeView('SecretOnhookAwardUi'));
    } else if (target === this.x_mapBtn) views.addPanel('SecretOccupyControl');
    else if (target === this.x_fightBtn) {
      views.removePanel('SecretControl');
      views.addPanel('SecretControl');
    }
  }
}
registerView('SecretAIFightUi', SecretAIFightUi);

function removeDrop(drop: Node): void {
  TweenManager.removeByTarget(drop);
  drop.destroy();
}

/**
 * frameId has to be present even when it is 0, because SecretIconUi takes a figure without one for
 * a monster.
 */
function ownFigure(): FigureInfo {
  const player = getInstance('UserDataModel');
  return {
    head: player.getMyHead(),
    frameId: player.dressHeadFrame,
    name: player.petName,
    guild: getInstance('GuildHallService').name,
    power: getInstance('PowerUtil').getPlayerPower(),
  };
}
function figureOf({
  fashion,
  sex,
  frameId,
  userName: name,
  associationName: guild,
  fightNum: power,
}: SecretInfo): FigureInfo {
  return { head: getInstance('LeadActorService').getHeadImage(fashion, sex), frameId, name, guild, power };
}

export class SecretAIFightControl extends BaseControl<SecretAIFightUi> {
  constructor() {
    super('SecretAIFightUi', FEATURE);
  }
}
register('SecretAIFightControl', SecretAIFightControl);
