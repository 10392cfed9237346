import { configure, Reader, util, Writer } from 'protobufjs/minimal.js';

// Without its class for long integers the library reads and writes 64-bit values as plain numbers.
util.Long = undefined as never;
configure();

/** What a sender fills in: any of the fields, records as plain objects, maps also as objects. */
export type Draft<T> =
  T extends Map<infer K, infer V>
    ? Map<K, Draft<V>> | { [key in K & PropertyKey]?: Draft<V> }
    : T extends object
      ? { [key in keyof T]?: Draft<T[key]> }
      : T;

/** The fields of a draft that its message doesn't have, at any depth. */
type Strange<Sent, T> = Sent extends readonly (infer One)[]
  ? T extends readonly (infer Known)[]
    ? Strange<One, Known>
    : never
  : T extends Map<any, any>
    ? never
    : Sent extends object
      ? { [Key in keyof Sent]-?: Key extends keyof T ? Strange<Sent[Key], NonNullable<T[Key]>> : Key }[keyof Sent]
      : never;

/** Nothing more to ask of a draft, unless it has fields that would never be sent: then an error that names them. */
export type Known<Sent, T> = [Strange<Sent, T>] extends [never]
  ? unknown
  : { 'the message has no field': Strange<Sent, T> };

/** A message type. New and decoded messages read the zero value of every field that nobody set. */
export interface MessageClass<T = any> {
  new (values?: Draft<T>): T;
  readonly name: string;
  /** Writes each field that was assigned, whatever its value; the bytes come from `finish` of the writer. */
  encode(message: Draft<T>, writer?: Writer): Writer;
  /** Reads a whole block, or the next `length` bytes of a reader; damaged bytes throw. */
  decode(source: Uint8Array | Reader, length?: number): T;
}

interface Field {
  name: string;
  no: number;
  /** One letter for a plain value (see `ZERO`), or the name of a record. */
  type: string;
  record?: MessageClass;
  list: boolean;
  /** The letter of the keys, in a map. */
  key?: string;
  secret: boolean;
}

const ZERO: Record<string, unknown> = { i: 0, l: 0, f: 0, b: false, s: '' };
const WIRE: Record<string, number> = { i: 0, l: 0, b: 0, f: 5, s: 2 };
const BYTES = 2;
const FIELD = /^(\w+):(\d+)(\*|[ils]>)?([\w.]+)(!?)$/;

/** The fields of each message type that was used. */
const fieldsOf = new WeakMap<object, Field[]>();

/**
 * Makes the message types of all packages, by name: `C_PLANT` or `Plant` as well as `plant.Plant`. Each line describes
 * one: `Plant decorId:1i harvestTime:2l`, with `*` before the type of a list, `l>` for a map with such keys and `!`
 * behind what logs must not show.
 */
export function messageClasses(packages: Record<string, string>): Record<string, MessageClass> {
  const classes: Record<string, MessageClass> = Object.create(null);
  for (const [home, lines] of Object.entries(packages)) {
    for (const line of lines.trim().split('\n')) {
      const [name, ...texts] = line.trim().split(' ');
      const read = () => texts.map((text) => readField(text, (type) => classes[`${home}.${type}`] ?? classes[type]));
      classes[name] = classes[`${home}.${name}`] = messageClass(name, read);
    }
  }
  return classes;
}

function readField(text: string, find: (type: string) => MessageClass): Field {
  const [, name, no, form, type, secret] = FIELD.exec(text)!;
  const record = type in ZERO ? undefined : find(type);
  return { name, no: Number(no), type, record, list: form === '*', key: form?.[1] && form[0], secret: secret !== '' };
}

function messageClass(name: string, readFields: () => Field[]): MessageClass {
  let fields: Field[] | undefined;
  const byNumber: Field[] = [];
  /** Types refer to each other, so a type looks at its fields when it is first used. */
  const prepare = (): Field[] => {
    fields = readFields();
    for (const field of fields) {
      byNumber[field.no] = field;
      if (field.type in ZERO && !field.list && !field.key) type.prototype[field.name] = ZERO[field.type];
    }
    fieldsOf.set(type, fields);
    return fields;
  };

  const type = class {
    [field: string]: any;

    constructor(values?: object) {
      for (const field of fields ?? prepare()) {
        if (field.list) this[field.name] = [];
        else if (field.key) this[field.name] = new Map();
      }
      if (values) Object.assign(this, values);
    }

    static encode(message: Record<string, any>, writer = Writer.create()): Writer {
      for (const field of fields ?? prepare()) {
        const value = message[field.name];
        if (value != null && Object.hasOwn(message, field.name)) writeField(writer, field, value);
      }
      return writer;
    }

    static decode(source: Uint8Array | Reader, length?: number): object {
      const reader = source instanceof Uint8Array ? Reader.create(source) : source;
      const end = length === undefined ? reader.len : reader.pos + length;
      if (end > reader.len) throw new RangeError('record runs past the end');
      const message = new type();
      while (reader.pos < end) {
        const tag = reader.tag();
        const field = byNumber[tag >>> 3];
        if (!field || !readInto(message, field, reader, tag & 7)) reader.skipType(tag & 7, 0, tag >>> 3);
      }
      if (reader.pos !== end) throw new RangeError('field runs past the end of its record');
      return message;
    }
  };
  Object.defineProperty(type, 'name', { value: name });
  return type as unknown as MessageClass;
}

function writeField(writer: Writer, field: Field, value: any): void {
  const { no, type, key, record } = field;
  const wire = record ? BYTES : WIRE[type];
  if (key) {
    for (const [name, item] of value instanceof Map ? value : Object.entries(value)) {
      writer.uint32((no << 3) | BYTES).fork();
      writeValue(writer.uint32(8 | WIRE[key]), key, undefined, key === 's' ? name : Number(name));
      writeValue(writer.uint32(16 | wire), type, record, item);
      writer.ldelim();
    }
  } else if (!field.list) {
    writeValue(writer.uint32((no << 3) | wire), type, record, value);
  } else if (wire === BYTES) {
    for (const item of value) writeValue(writer.uint32((no << 3) | BYTES), type, record, item);
  } else if (value.length > 0) {
    writer.uint32((no << 3) | BYTES).fork();
    for (const item of value) writeValue(writer, type, undefined, item);
    writer.ldelim();
  }
}

function writeValue(writer: Writer, type: string, record: MessageClass | undefined, value: any): void {
  if (record) record.encode(value, writer.fork()).ldelim();
  else if (type === 'i') writer.int32(value);
  else if (type === 'l') writer.int64(value);
  else if (type === 's') writer.string(value);
  else if (type === 'b') writer.bool(value);
  else writer.float(value);
}

/** Answers false for a value of another form than the field has: it is then passed over like an unknown field. */
function readInto(message: Record<string, any>, field: Field, reader: Reader, wire: number): boolean {
  const { name, type, record } = field;
  const expected = record ? BYTES : WIRE[type];
  if (field.key) {
    if (wire !== BYTES) return false;
    readEntry(message[name], field, reader);
  } else if (field.list && wire === BYTES && expected !== BYTES) {
    const end = reader.uint32() + reader.pos;
    while (reader.pos < end) message[name].push(readValue(reader, type));
  } else if (wire !== expected) {
    return false;
  } else if (field.list) {
    message[name].push(readValue(reader, type, record));
  } else {
    message[name] = readValue(reader, type, record);
  }
  return true;
}

function readEntry(map: Map<unknown, unknown>, { key, type, record }: Field, reader: Reader): void {
  const end = reader.uint32() + reader.pos;
  let name = ZERO[key!];
  let value = ZERO[type];
  while (reader.pos < end) {
    const tag = reader.tag();
    if (tag === (8 | WIRE[key!])) name = readValue(reader, key!);
    else if (tag === (16 | (record ? BYTES : WIRE[type]))) value = readValue(reader, type, record);
    else reader.skipType(tag & 7, 0, tag >>> 3);
  }
  map.set(name, value ?? new record!());
}

function readValue(reader: Reader, type: string, record?: MessageClass): unknown {
  if (record) return record.decode(reader, reader.uint32());
  if (type === 'i') return reader.int32();
  if (type === 'l') return reader.int64();
  if (type === 's') return reader.string();
  if (type === 'b') return reader.bool();
  return reader.float();
}

/** A message as JSON text for the log, without what the player keeps secret. */
export function logText(message: object): string {
  return JSON.stringify(message, function (this: object, name, value) {
    const secret = fieldsOf.get(this.constructor)?.some((field) => field.secret && field.name === name);
    if (secret) return '***';
    return value instanceof Map ? Object.fromEntries(value) : value;
  });
}
