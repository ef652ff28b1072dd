/*
 * Registers a widget that shows one animated figure, chosen by sex and fashion; a repeated
 * `setInfo` replaces the earlier one.
 */
import { ObjectPool } from '../../core/ObjectPool.ts';
import { Table } from '../../core/Table.ts';
import { Node } from '../../engine/Node.ts';
import { registerWidget } from '../../engine/scene.ts';
import { type DB, DBCMD, DBManager } from '../../ui/widgets/DB.ts';

declare module '../../engine/scene.ts' {
  interface Widgets {
    UserUi: UserUi;
  }
}

type Outfit = [mountId: number, mountStage: number, title: number, one: 1, zero: 0, empty: '', mountSkinId: number];

/** A player's figure, with its feet at the node's place. So far without mount and title. */
export class UserUi extends Node {
  user: DB | undefined;

  setInfo(sexId: number, fashionId: number, ..._outfit: Outfit): void {
    const fashion = Table.get('leadingActorFashionConfig', fashionId);
    // `||` also catches an empty path, so a missing row or a blank cell gives the man's default
    // figure, even for `sexId` 0.
    const figure = (sexId === 0 ? fashion?.girlAction : fashion?.manAction) || 'image/HeroAction/manAction_1.sk';
    // Must precede the assignment below, which overwrites the reference to the old figure; on the
    // first call it is undefined.
    ObjectPool.push(this.user);
    this.user = this.addChild(DBManager.createDragonByName(figure));
    this.user.play(DBCMD.STAND);
  }
}
registerWidget('UserUi', UserUi);
