export type Clipboard = {
  setText(text: string): Promise<void>;
  setImage(base64: string): Promise<void>;
};
