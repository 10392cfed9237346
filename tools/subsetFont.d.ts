declare module 'subset-font' {
  export default function subsetFont(
    font: Uint8Array,
    characters: string,
    options: { targetFormat: 'truetype' | 'woff2'; keepFeatures?: string[] },
  ): Promise<Buffer>;
}
