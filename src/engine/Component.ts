import type { Node, NodeEvents } from './Node.ts';

/** Behaviour that can be put on a node and taken off again with every listener that it made. */
export abstract class Component {
  owner: Node | undefined;

  attach(owner: Node): void {
    this.owner = owner;
    this.listen(owner);
  }

  detach(): void {
    const { owner } = this;
    if (!owner) return;
    this.owner = undefined;
    owner.offOwner(this);
    owner.forgetComponent(this);
  }

  destroy(): void {
    this.detach();
  }

  protected abstract listen(owner: Node): void;

  protected on<K extends keyof NodeEvents>(type: K, call: (event: NodeEvents[K]) => void): void {
    this.owner?.on(type, call, this);
  }
}
