const ways = {
  RS256: { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' },
  ES256: { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' },
}

const base64url = (bytes: string) => btoa(bytes).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')
const textOf = (bytes: Uint8Array) => String.fromCharCode(...bytes)
const encode = (value: object) => base64url(textOf(new TextEncoder().encode(JSON.stringify(value))))

/** A signed token, with the private key as its console gives it: PKCS #8 in text, on one line or on many. */
export async function signToken(
  { alg, kid, pem }: { alg: keyof typeof ways; kid: string; pem: string },
  claims: Record<string, unknown>,
): Promise<string> {
  const bytes = Uint8Array.from(atob(pem.replace(/-----[^-]+-----|\\n|\s/g, '')), (one) => one.charCodeAt(0))
  const key = await crypto.subtle.importKey('pkcs8', bytes, ways[alg], false, ['sign'])
  const content = `${encode({ alg, typ: 'JWT', kid })}.${encode(claims)}`
  const signature = await crypto.subtle.sign(ways[alg], key, new TextEncoder().encode(content))
  return `${content}.${base64url(textOf(new Uint8Array(signature)))}`
}
