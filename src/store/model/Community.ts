import type { EDirectoryType } from '../../constants';
import { newUuid } from './newUuid';

const newIdPrefix = 'new_';

/** One node of a community tree while it is designed or managed. A node without a name is an open slot. */
export class Community {
  children: Community[] = [];

  constructor(
    readonly isMacroDir: boolean,
    readonly name: string | undefined,
    public parent: Community | undefined,
    readonly opportunitySize: number | undefined,
    readonly type: EDirectoryType,
    /** A stored directory's id as text. */
    readonly id: string = newIdPrefix + newUuid(),
  ) {}

  isMacro(): boolean {
    return this.isMacroDir;
  }

  isTerminal(): boolean {
    return !this.isMacroDir;
  }

  isExisting(): boolean {
    return !this.id.startsWith(newIdPrefix);
  }

  isMacroPlaceholder(): boolean {
    return this.isMacro() && !this.isExisting() && !this.name;
  }

  isTerminalPlaceholder(): boolean {
    return this.isTerminal() && !this.isExisting() && !this.name;
  }

  isAddedMacro(): boolean {
    return this.isMacro() && !this.isExisting() && !!this.name;
  }

  isAddedTerminal(): boolean {
    return this.isTerminal() && !this.isExisting() && !!this.name;
  }

  isExistingMacro(): boolean {
    return this.isMacro() && this.isExisting();
  }

  isExistingTerminal(): boolean {
    return this.isTerminal() && this.isExisting();
  }

  isRoot(): boolean {
    return !this.parent;
  }

  /** 1 at the root. */
  level(): number {
    return this.parent ? this.parent.level() + 1 : 1;
  }

  getAllTerminals(): Community[] {
    return this.descendants().filter(node => node.isTerminal());
  }

  getAllMacros(): Community[] {
    return this.descendants().filter(node => node.isMacro());
  }

  /** The child was made with this node as its parent. */
  addChild(child: Community): void {
    this.children.push(child);
  }

  private descendants(): Community[] {
    return this.children.flatMap(child => [child, ...child.descendants()]);
  }
}
