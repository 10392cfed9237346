/*
 * Turns messages into plain objects and back, guided by a description parsed from JSON text
 * instead of code for each command. A command's name leads to a list of fields, which are read or
 * written strictly in list order, as nothing in the bytes says which field comes next. Each field
 * first unfolds its list dimensions, then ends in a plain value, a named record that runs through
 * the same field loop again, or a registered class. The description must be built, and the classes
 * to be read registered, before messages that need them arrive.
 */
import type { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { SingletonUtil } from '../../src/core/framework/pools/singleton';

/** Name, type, how many lists lie around the value, and the record or the class that the type means. */
type Field = readonly [name: string, type: number, dimensions?: number, reference?: string];

interface Command {
  /** 0 logic, 1 chat, 2 battle. */
  s: number;
  /** Never twice in quick succession. */
  sm?: boolean;
  /** Fields of the request, and of the reply. */
  r?: Field[];
  w?: Field[];
}

/** The commands, and the records that their fields name. */
interface Description {
  p: Record<string, Command>;
  t?: Record<string, Field[]>;
}

type Values = Record<string, any>;

/** A value that reads and writes itself. Its class may do the reading instead. */
export interface Encoded {
  readFromBytes?(bytes: ByteArray): unknown;
  writeToBytes(bytes: ByteArray): void;
}
type EncodedClass = (new () => Encoded) & { readFromBytes?(bytes: ByteArray): unknown };

/** Types below this are plain values. */
const OBJECT = 8;

/**
 * The field's type number is the index here, so the order of the rows is part of the format: type
 * 3 is an int, type 7 a string. `OBJECT` must equal the number of rows.
 */
const plain: readonly [read: (bytes: ByteArray) => unknown, write: (bytes: ByteArray, value: any) => void][] = [
  [(bytes) => bytes.readBoolean(), (bytes, value) => bytes.writeBoolean(value)],
  [(bytes) => bytes.readByte(), (bytes, value) => bytes.writeByte(value)],
  [(bytes) => bytes.readShort(), (bytes, value) => bytes.writeShort(value)],
  [(bytes) => bytes.readInt(), (bytes, value) => bytes.writeInt(value)],
  [(bytes) => bytes.readDouble(), (bytes, value) => bytes.writeDouble(value)],
  [(bytes) => bytes.readFloat(), (bytes, value) => bytes.writeFloat(value)],
  [(bytes) => bytes.readDouble(), (bytes, value) => bytes.writeDouble(value)],
  [(bytes) => bytes.readUTF(), (bytes, value) => bytes.writeUTF(value)],
];

/** Reads and writes messages whose fields a file describes. */
export class ProtoCfgParser {
  static get instance(): ProtoCfgParser {
    return SingletonUtil.getSingleton(ProtoCfgParser);
  }

  private description: Description = { p: {} };
  private readonly classes = new Map<string, EncodedClass>();

  buildFromString(text: string): void {
    // Replaces the whole description; nothing of an earlier one is merged in.
    this.description = JSON.parse(text);
  }

  /** The classes that a description may name. */
  registerClass(name: string, type: EncodedClass): void {
    this.classes.set(name, type);
  }

  getProtoInfo(cmd: string): Command | undefined {
    return this.description.p[cmd];
  }

  /** A reply that says that something failed holds nothing but its result. */
  read(cmd: string, message: ByteArray): Values | null {
    const fields = this.getProtoInfo(cmd)?.w;
    if (!fields) return null;
    // `readFields` asks this about the first field alone, so a `result` further down never ends
    // the reading. A first `result` of 5 gives { result: 5 }, and the other fields stay absent.
    const isFailed = ([name]: Field, value: unknown) => name === 'result' && value !== 0;
    return this.readFields(fields, message, isFailed);
  }

  write(cmd: string, message: ByteArray, values: Values): void {
    // An unknown command, or one without request fields, writes nothing and doesn't throw.
    this.writeFields(this.getProtoInfo(cmd)?.r ?? [], message, values);
  }

  readTypeDef(name: string, message: ByteArray): Values {
    return this.readFields(this.fieldsOf(name), message);
  }

  writeTypeDef(name: string, message: ByteArray, values: Values): void {
    this.writeFields(this.fieldsOf(name), message, values);
  }

  private readFields(fields: Field[], message: ByteArray, isLast?: (first: Field, value: unknown) => boolean): Values {
    const values: Values = {};
    for (const field of fields) {
      values[field[0]] = this.readField(field, message);
      if (field === fields[0] && isLast?.(field, values[field[0]])) break;
    }
    return values;
  }

  private writeFields(fields: Field[], message: ByteArray, values: Values): void {
    for (const field of fields) this.writeField(field, message, values[field[0]]);
  }

  /**
   * Each level of lists starts with its own count and passes on one dimension less. An int field
   * with two dimensions reads 2, 1, 7, 0 as [[7], []].
   */
  readField(field: Field, message: ByteArray, dimensions = field[2] ?? 0): unknown {
    if (dimensions <= 0) return this.readOneField(field, message);
    const list: unknown[] = [];
    for (let left = message.readInt(); left > 0; left--) list.push(this.readField(field, message, dimensions - 1));
    return list;
  }

  writeField(field: Field, message: ByteArray, value: any, dimensions = field[2] ?? 0): void {
    if (dimensions <= 0) {
      this.writeOneField(field, message, value);
      return;
    }
    // An empty list still writes its count of 0, which the reader needs to stay in step.
    message.writeInt(value.length);
    for (const one of value) this.writeField(field, message, one, dimensions - 1);
  }

  readOneField([, type, , reference = '']: Field, message: ByteArray): unknown {
    if (type < OBJECT) return plain[type][0](message);
    if (type > OBJECT) return this.readTypeDef(reference, message);
    const Type = this.classes.get(reference);
    if (!Type) throw new Error(`no class ${reference}`);
    // The class's own reader goes before an instance's. If it returns nothing, the class itself
    // becomes the value.
    if (Type.readFromBytes) return Type.readFromBytes(message) ?? Type;
    const value = new Type();
    value.readFromBytes?.(message);
    return value;
  }

  writeOneField([, type, , reference = '']: Field, message: ByteArray, value: any): void {
    // Writing looks up no class: the value brings its own writer, so its class needs no
    // registration for this direction.
    if (type < OBJECT) plain[type][1](message, value);
    else if (type > OBJECT) this.writeTypeDef(reference, message, value);
    else value.writeToBytes(message);
  }

  private fieldsOf(name: string): Field[] {
    const fields = this.description.t?.[name];
    // Unlike an unknown command, an unknown record throws, since the bytes after it could no
    // longer be placed.
    if (!fields) throw new Error(`no record ${name}`);
    return fields;
  }
}
