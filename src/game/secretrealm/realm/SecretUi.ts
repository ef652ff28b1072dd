/*
 * Draws the map of realms with their holders, and the marker of the player's army on it. Each
 * message redraws everything from SecretService, so there is no state here to keep in step. A tap
 * on a realm only opens the panel that describes it, from which the player can enter; a tap on his
 * own head sends the request to enter directly.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import type { Realm } from './SecretService.ts';

const FEATURE = 6;
const LEVEL_TOO_LOW = 56;
/**
 * The chest stage at which the notice above the army appears; it is compared with what
 * getAwradIcon returns.
 */
const FULL_CHEST = '4jieduan';
/** The distance from a realm's corner to the marker of the player's army, and to the notice above that. */
const MARKER = { x: -8, y: -12 } as const;
const NOTICE = { x: 62, y: -40 } as const;
const SCREEN_WIDTH = 720;

const realms = () => getInstance('SecretService');
type RealmNumber = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15;

/** All realms, and where the player's army stands. */
export class SecretUi extends sceneView('Secret/Secret') {
  override init(): void {
    const player = getInstance('UserDataModel');
    this.x_headUi.initHead(player.getMyHead(), player.dressHeadFrame);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SECRET_MSG);
    this.addMessage(MsgCMD.SECRES_AWARD);
  }
  override recvMsg(): void {
    // Found once for the whole pass, because getMaxClass goes through the entire table.
    const highest = realms().getMaxClass();
    for (const realm of Table.getAll('secretConfig')) this.#showRealm(realm, realm.id <= highest);
    this.#showArmy();
  }

  #showRealm({ id, nameImage }: Realm, isOpen: boolean): void {
    // The cast isn't checked at run time: a realm in the table needs an id from 1 to 15 and parts
    // with that number in the view.
    const number = id as RealmNumber;
    const holder = realms().getName(id);
    // Realm 4 uses landmark4.png when open and landmark4_0.png when locked. A locked realm still
    // names its holder.
    this[`x_img${number}`].skin = `Secret/landmark${id}${isOpen ? '' : '_0'}.png`;
    this[`x_titImg${number}`].skin = nameImage;
    this[`x_lockImg${number}`].visible = !isOpen;
    this[`x_ghBgImg${number}`].visible = holder !== '';
    this[`x_nameLab${number}`].text = holder;
  }
  #showArmy(): void {
    const { secretId, config } = realms();
    this.x_userIcon.visible = config !== null;
    this.x_maxTip.visible = config !== null && realms().getAwradIcon() === FULL_CHEST;
    this.x_redImg.visible = realms().allRed();
    // Without a realm there is no place to stand on; the parts have been hidden above, and the
    // lookup below would find nothing for number 0.
    if (!config) return;
    const { x, y } = this[`x_place${secretId as RealmNumber}`];
    // Keeps the marker on the screen at the left: a realm at x = 5 would give -3, so it goes to 0.
    this.x_userIcon.pos(Math.max(0, x + MARKER.x), y + MARKER.y);
    // Keeps the notice inside the right edge: at x = 600 with a width of 100, it goes to 620
    // instead of 662.
    this.x_maxTip.pos(Math.min(x + NOTICE.x, SCREEN_WIDTH - this.x_maxTip.width), y + NOTICE.y);
  }

  override touchTapHandler({ target }: Touch): void {
    // Enters the player's realm again, because the reply tells who else is there now.
    if (target === this.x_headUi) realms().getInto(realms().secretId);
    for (const realm of Table.getAll('secretConfig')) {
      const number = realm.id as RealmNumber;
      if (target === this[`x_img${number}`] || target === this[`x_titImg${number}`]) choose(realm);
    }
  }
}
registerView('SecretUi', SecretUi);

/**
 * Compares ids, so it relies on realms opening in the order of their ids. The service's getInto
 * tests the level again before it sends anything.
 */
function choose(realm: Realm): void {
  if (realm.id > realms().getMaxClass()) TipsControl.showById(LEVEL_TOO_LOW, realm.openLv);
  else getInstance('ViewControl').addSmallPanel(makeView('SecretGetIntoUi', realm));
}

export class SecretControl extends BaseControl<SecretUi> {
  constructor() {
    super('SecretUi', FEATURE);
  }
}
register('SecretControl', SecretControl);
