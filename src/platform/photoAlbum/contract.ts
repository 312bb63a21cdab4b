export type PhotoAlbum = {
  /** Needs the permission "photoLibrary". `uri` is a local file's. */
  save(uri: string, type: 'photo' | 'video'): Promise<void>;
};
