import { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { decodeUtf8 } from '../../../src/core/framework/bytes/utf8';

/** What comes next in the bytes. */
export const Amf3Types = {
  kUndefinedType: 0,
  kNullType: 1,
  kFalseType: 2,
  kTrueType: 3,
  kIntegerType: 4,
  kDoubleType: 5,
  kStringType: 6,
  kXMLType: 7,
  kDateType: 8,
  kArrayType: 9,
  kObjectType: 10,
  kAvmPlusXmlType: 11,
  kByteArrayType: 12,
} as const;

interface Traits {
  className: string;
  externalizable: boolean;
  dynamic: boolean;
  names: string[];
}

/** Reads values in Action Message Format 3. Objects become plain records. */
export class AMF3ByteArray extends ByteArray {
  // What a value refers to when it comes again
  private objectTable: unknown[] = [];
  private stringTable: string[] = [];
  private traitTable: Traits[] = [];

  constructor(data: ArrayBuffer | Uint8Array) {
    super(data, false);
  }

  /** Reads one whole value, which knows nothing of those before it. */
  readObject(): unknown {
    try {
      return this.readAMF3Object();
    } finally {
      this.clean();
    }
  }

  clean(): void {
    this.objectTable = [];
    this.stringTable = [];
    this.traitTable = [];
  }

  readAMF3Object(): unknown {
    switch (this.readUnsignedByte()) {
      case Amf3Types.kNullType:
        return null;
      case Amf3Types.kFalseType:
        return false;
      case Amf3Types.kTrueType:
        return true;
      case Amf3Types.kIntegerType:
        return (this.readUInt29() << 3) >> 3;
      case Amf3Types.kDoubleType:
        return this.readDouble();
      case Amf3Types.kStringType:
        return this.readStringAMF3();
      case Amf3Types.kXMLType:
      case Amf3Types.kAvmPlusXmlType:
        return this.readXML();
      case Amf3Types.kDateType:
        return this.readNew(() => this.enter(new Date(this.readDouble())));
      case Amf3Types.kArrayType:
        return this.readNew((size) => this.readArray(size));
      case Amf3Types.kObjectType:
        return this.readNew((flags) => this.readRecord(flags));
      case Amf3Types.kByteArrayType:
        return this.readNew((size) => this.enter(new ByteArray(this.take(size).slice())));
      default:
        return undefined;
    }
  }

  /** A number in one to four bytes. */
  readUInt29(): number {
    let value = 0;
    for (let i = 0; i < 3; i++) {
      const byte = this.readUnsignedByte();
      value = (value << 7) | (byte & 0x7f);
      if (byte < 0x80) return value;
    }
    return (value << 8) | this.readUnsignedByte();
  }

  readStringAMF3(): string {
    const head = this.readUInt29();
    if ((head & 1) === 0) return this.stringTable[head >> 1];
    const text = this.readAMFString(head >> 1);
    if (text) this.stringTable.push(text);
    return text;
  }

  readAMFString(size: number): string {
    return decodeUtf8(this.take(size));
  }

  readXML(): unknown {
    return this.readNew((size) => this.enter(new DOMParser().parseFromString(this.readAMFString(size), 'text/xml')));
  }

  /** The class of an object: one read before, or a new one. */
  readTraits(flags: number): Traits {
    if ((flags & 1) === 0) return this.traitTable[flags >> 1];
    const className = this.readStringAMF3();
    const names = Array.from({ length: flags >> 3 }, () => this.readStringAMF3());
    const traits = { className, externalizable: (flags & 2) !== 0, dynamic: (flags & 4) !== 0, names };
    this.traitTable.push(traits);
    return traits;
  }

  /** A value that was read before, or a new one; the reader gets what else its head says. */
  private readNew(read: (rest: number) => unknown): unknown {
    const head = this.readUInt29();
    return head & 1 ? read(head >> 1) : this.objectTable[head >> 1];
  }

  private enter<T>(value: T): T {
    this.objectTable.push(value);
    return value;
  }

  /** With names among its members it is a record, in which the others have their numbers. */
  private readArray(size: number): unknown {
    let name = this.readStringAMF3();
    const result: any = this.enter(name ? {} : []);
    for (; name; name = this.readStringAMF3()) result[name] = this.readAMF3Object();
    for (let i = 0; i < size; i++) result[i] = this.readAMF3Object();
    return result;
  }

  private readRecord(flags: number): unknown {
    const { externalizable, dynamic, names } = this.readTraits(flags);
    const place = this.objectTable.length;
    const record: any = this.enter({});
    if (externalizable) {
      // It writes itself; what stands there is the value.
      this.objectTable[place] = this.readAMF3Object();
      return this.objectTable[place];
    }
    for (const name of names) record[name] = this.readAMF3Object();
    if (dynamic)
      for (let name = this.readStringAMF3(); name; name = this.readStringAMF3()) record[name] = this.readAMF3Object();
    return record;
  }
}
