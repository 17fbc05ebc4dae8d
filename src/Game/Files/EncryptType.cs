/*
 * Selects the cipher; CipherManager reads all four but writes only AES.
 */
namespace Game.AssetBundles;

public enum EncryptType { AES, AES_MD5, DES, TripleDES }
